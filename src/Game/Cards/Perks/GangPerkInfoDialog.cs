/*
 * Fills a dialog about one power category in a single pass. Init finds the category's PowerLook,
 * writes the title and explanation, applies pictures, tints and size, and then branches:
 * categories with a PowerInfo go through ShowPower, the others through ShowMultiplier, which needs
 * a card. Both reach ShowTopLevel when there is no next level, and that replaces the explanation
 * written earlier, so these steps must keep their order. Run Init once per dialog, because it
 * subscribes the button handlers and shifts positions relative to where they stand.
 */
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Explains one power: what it does, what this level and the next give, and which cards raise it.</summary>
public sealed class GangPerkInfoDialog : ClosableDialog
{
    /// <summary>
    /// Points at index 0 of a label's icons, which is why Dress gives both bonus labels a list with
    /// just the power's icon.
    /// </summary>
    private const string SPRITE_ASSET_MARKUP = "<sprite=0>";

    [Authored]
    private Sprite mainDialogPanel = null!;

    [Authored]
    private Sprite brandingImage = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Label upgradeExplanationLabel = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private TzoButton upgradeButton = null!;

    /// <summary>How much taller the button makes the dialog.</summary>
    [Authored]
    private float buttonRoom;

    [Authored]
    private PowerProgressView mainPowerProgress = null!;

    [Authored]
    private PowerProgressView[] modifierViews = [];

    [Authored]
    private Transform bonusContainer = null!;

    [Authored]
    private Transform currentSection = null!;

    [Authored]
    private SceneObject[] nextLevelParts = [];

    [Authored]
    private Label currentBonusLabel = null!;

    [Authored]
    private Label nextBonusLabel = null!;

    [Authored]
    private SceneObject maxLabel = null!;

    [Authored]
    private SceneObject trashRewardsContainer = null!;

    [Authored]
    private FireLevelView currentFire = null!;

    [Authored]
    private FireLevelView nextFire = null!;

    [Authored]
    private Sprite[] panelsMid = [];

    [Authored]
    private Sprite[] panelsLight = [];

    /// <summary>Another name for <see cref="ClosableDialog.onClosePress"/>.</summary>
    public event Action? onClose
    {
        add => onClosePress += value;
        remove => onClosePress -= value;
    }

    /// <summary>
    /// Raised by the upgrade button. The dialog neither upgrades anything nor closes itself on that
    /// press, so both are up to the listener.
    /// </summary>
    public event Action? onUpgradePress;

    protected override string CloseSound => VantorAudioDataBase.WINDOW_CLOSE;

    /// <param name="card">The card whose perk is explained. Payout and speed need one.</param>
    public void Init(string modifierCategoryId, VantorCurrency? card, bool showUpgradeButton, ScreenServices services)
    {
        // Stored before anything else, because Explain, the Show methods and IsPowerOfCharacter
        // read the field rather than take a parameter.
        this.services = services;
        var data = services.viewDataManager.Get<GangPerkInfoDialogData>();
        var look = data.GetLook(modifierCategoryId);
        var title = services.shared.GetLocalizedPowerLoc(modifierCategoryId) + "!";

        titleLabel.Text = title;
        upgradeExplanationLabel.Text = Explain(data, look, card, title);
        Dress(look, showUpgradeButton);
        // GetPowerInfo gives null for payout and speed, but also for every category while there is
        // no current season, so a card is required in that case too.
        if (services.GetPowerInfo(modifierCategoryId) is { } power)
            ShowPower(modifierCategoryId, power);
        else
            ShowMultiplier(modifierCategoryId, card ?? throw new ArgumentNullException(nameof(card)));

        closeButton.onClick += HandleClosePress;
        upgradeButton.onClick += HandleUpgradePress;
        this.AdoptNestedViews(_layerableElements, _layerableText);
    }

    public void HandleUpgradePress() => onUpgradePress?.Invoke();

    /// <summary>
    /// Picks the text by card. Without a card, the look's own character is named and the event
    /// variants are not considered.
    /// </summary>
    private string Explain(GangPerkInfoDialogData data, PowerLook look, VantorCurrency? card, string title)
    {
        var isEvent = services.screenController.content.vantorContentData.isEvent;
        if (card is null)
            return data.upgradeExplanationLocId.FormatLocalized(look.character, title);
        // The support text names only the power. It is chosen for a card without a character and
        // for one whose main perk no other card of its character shares: with two beer cards and
        // one crystal card, the crystal card gets it, and so does a character's only card.
        if (card.character is VantorCharacter.None || !IsPowerOfCharacter(card))
            return (isEvent ? data.upgradeExplanationEventSupportLocId : data.upgradeExplanationSupportLocId).FormatLocalized(
                title
            );

        return (isEvent ? data.upgradeExplanationEventLocId : data.upgradeExplanationLocId).FormatLocalized(
            card.character,
            title
        );
    }

    /// <summary>Some cards bring another power than the rest of their character's.</summary>
    private bool IsPowerOfCharacter(VantorCurrency card) =>
        Array.Exists(services.currencyManager.GetAllVantorCurrencies(), other =>
            other != card
            && other.character == card.character
            && other.MainModifier().modifierCategory == card.MainModifier().modifierCategory
        );

    private void Dress(PowerLook look, bool showUpgradeButton)
    {
        (mainDialogPanel.Picture, brandingImage.Picture, headerLabel.Text) = (look.panel, look.branding, look.description);
        currentBonusLabel.Icons = nextBonusLabel.Icons = [look.icon];
        Array.ForEach(panelsMid, panel => panel.Colour = look.midTint);
        Array.ForEach(panelsLight, panel => panel.Colour = look.lightTint);

        // The same room is added to the dialog's height and to the explanation's offset, so the
        // text rises clear of the button. With a look height of 600 and a room of 120, the dialog
        // is 720 high with the button and 600 without it.
        var room = showUpgradeButton ? buttonRoom : 0;
        upgradeButton.Object.IsActiveSelf = showUpgradeButton;
        upgradeExplanationLabel.Transform.Offset += new Vector2(0, room);
        Transform.Size = Transform.Size with { Y = look.height + room };
    }

    private void ShowPower(string category, PowerInfo power)
    {
        // All views get the same PowerInfo. A view that stands for the next level adds its own
        // additionalLevels, so the level isn't raised here.
        Array.ForEach(modifierViews, view => view.Init(category, power, services));
        if (category != Economy.CATEGORY_ASCENSION_POWER)
        {
            ShowBonuses($"+{power.bonus}", power.isMax ? null : $"+{power.nextLevelBonus}");
            return;
        }

        (bonusContainer.Object.IsActiveSelf, trashRewardsContainer.IsActiveSelf) = (false, true);
        currentFire.Init(power.level, power.rewardIdsCurrent, services);
        // Filled at the top level too, so rewardIdsNext must be an array even then.
        nextFire.Init(power.level + 1, power.rewardIdsNext, services);
        if (power.isMax)
            ShowTopLevel(currentFire.Transform);
    }

    private void ShowMultiplier(string category, VantorCurrency card)
    {
        // The perk comes from the card, while the category only selects the icons, so the caller
        // has to pass the category of the card's main perk.
        var (perk, level) = (card.MainModifier(), card.currentLevel);
        // currentLevel counts from 0 as an index into the amounts, while the signs show levels
        // from 1: level 0 appears as 1, or as 2 on a sign with one additional level.
        Array.ForEach(modifierViews, view => view.Init(category, new PowerInfo { level = level + 1 }, services));
        // With five amounts, level 3 shows amounts 3 and 4. Level 4 has no successor, so null is
        // passed and the top level is shown.
        ShowBonuses($"x{perk.GetAmount(level)}", level + 1 < perk.amounts.Length ? $"x{perk.GetAmount(level + 1)}" : null);

        // No bar: the values move up into its place.
        mainPowerProgress.Object.IsActiveSelf = false;
        bonusContainer.Offset += new Vector2(0, mainPowerProgress.Transform.Size.Y);
    }

    /// <summary>
    /// A null next value is the signal for the top level: it brings up the max label and hides the
    /// parts for the next level.
    /// </summary>
    private void ShowBonuses(string current, string? next)
    {
        currentBonusLabel.Text = $"{SPRITE_ASSET_MARKUP} {current}";
        nextBonusLabel.Text = $"{SPRITE_ASSET_MARKUP} {next}";
        maxLabel.IsActiveSelf = next is null;
        if (next is null)
            ShowTopLevel(currentSection);
    }

    /// <summary>
    /// Must run after Init has set the explanation, since it overwrites that text. The given
    /// section moves to the horizontal origin of its parent, as nothing stands beside it once the
    /// next level's parts are hidden.
    /// </summary>
    private void ShowTopLevel(Transform section)
    {
        upgradeExplanationLabel.Text = services.viewDataManager.Get<GangPerkInfoDialogData>().topLevelLocId;
        section.LocalPosition = section.LocalPosition with { X = 0 };
        Array.ForEach(nextLevelParts, part => part.IsActiveSelf = false);
    }
}

[Authored]
public sealed class GangPerkInfoDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private PowerLook[] powers = [];

    [Authored]
    public LocalizableString upgradeExplanationLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationEventLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString upgradeExplanationEventSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString topLevelLocId { get; private set; } = null!;

    /// <summary>
    /// The first look with the category wins. An unknown category throws, and as Init asks for the
    /// look before it touches a label, the dialog is then still unchanged.
    /// </summary>
    public PowerLook GetLook(string category) =>
        Array.Find(powers, power => power.category == category)
        ?? throw new NotImplementedException($"{nameof(GangPerkInfoDialog)} could not handle modifierCategoryId: {category}");
}

/// <summary>How <see cref="GangPerkInfoDialog"/> presents one power.</summary>
[Authored]
public sealed class PowerLook
{
    [Authored]
    public string category { get; private set; } = null!;

    [Authored]
    public LocalizableString description { get; private set; } = null!;

    /// <summary>Who is named as the source of the power when the dialog isn't about one card.</summary>
    [Authored]
    public LocalizableString character { get; private set; } = null!;

    [Authored]
    public Picture panel { get; private set; } = null!;

    [Authored]
    public Picture branding { get; private set; } = null!;

    /// <summary>Stands before the bonus.</summary>
    [Authored]
    public Picture icon { get; private set; } = null!;

    [Authored]
    public Colour midTint { get; private set; }

    [Authored]
    public Colour lightTint { get; private set; }

    /// <summary>The height of the dialog without its button.</summary>
    [Authored]
    public float height { get; private set; }
}

/// <summary>The least that falls out of the fire at one level of its power.</summary>
public sealed class FireLevelView : Component
{
    [Authored]
    private LocalizableString levelLocId = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private Label cardsLabel = null!;

    [Authored]
    private Label eggsLabel = null!;

    /// <param name="rewardIds">The eggs first, then the cards.</param>
    public void Init(int level, string[] rewardIds, ScreenServices services)
    {
        levelLabel.Text = levelLocId.FormatLocalized(level);
        // Take keeps an empty array from failing: it gives 0 here and x0 below. With minimums of
        // 50, 2 and 3, the labels read 50 and x5.
        eggsLabel.Text = $"{rewardIds.Take(1).Sum(services.LeastOf)}";
        cardsLabel.Text = $"x{services.LeastCards(rewardIds)}";
    }
}
