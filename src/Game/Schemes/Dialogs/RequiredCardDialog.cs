using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// A dialog that sells something for a scheme once a card has reached a level. It lists two requirements, and has one of three
/// buttons: a dead one while a card is missing, one that leads to the card, and one with the price.
/// </summary>
public abstract class RequiredCardDialog : ClosableDialog
{
    private static readonly LocalizableString WhereCardsComeFrom = new("Goal.CollectCurrenciesOfRarityGoal.hint");

    [Authored]
    private Label requirement1Label = null!;

    [Authored]
    private Label requirement2Label = null!;

    [Authored]
    private SceneObject requirement1CheckMark = null!;

    [Authored]
    private SceneObject requirement2CheckMark = null!;

    [Authored]
    private SceneObject entityLevelCircle = null!;

    [Authored]
    private Label levelCurrentLabel = null!;

    [Authored]
    private UpgradeAttractView upgradeArrow = null!;

    [Authored]
    private TzoButton upgradeArrowButton = null!;

    [Authored]
    private TzoButton entityContainerButton = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private TzoButton upgradeButton = null!;

    [Authored]
    private TzoButton priceButton = null!;

    [Authored]
    private Label priceLabel = null!;

    [Authored]
    private Sprite priceIcon = null!;

    private bool isClosing;

    /// <summary>The card's dialog has led the player away, so what lies beneath this one has to go, too.</summary>
    public event Action? onCardDialogClose;

    protected enum Step
    {
        Unlock,
        Upgrade,
        Pay,
    }

    [Authored]
    protected TzoButton unlockButton { get; private set; } = null!;

    protected VantorScheme scheme { get; private set; } = null!;

    /// <summary>Null if the scheme asks for no card.</summary>
    protected VantorCurrency? card { get; private set; }

    protected abstract Step NextStep { get; }

    protected abstract bool CanPay { get; }

    protected override string CloseSound => VantorAudioDataBase.WINDOW_CLOSE;

    public override void HandleClosePress()
    {
        if (!isClosing)
            base.HandleClosePress();
    }

    protected void Init(VantorScheme scheme, VantorCurrency? card, string currencyId, double price, ScreenServices services)
    {
        (this.scheme, this.card, this.services) = (scheme, card, services);
        this.AdoptNestedViews(_layerableElements, _layerableText);
        ShowPrice(currencyId, price);

        closeButton.onClick += HandleClosePress;
        priceButton.onClick += HandlePricePress;
        priceButton.onDisabledClick += () => services.RefusePrice(priceButton, currencyId);
        foreach (var button in new[] { upgradeButton, upgradeArrowButton, entityContainerButton })
            button.onClick += HandleUpgradePress;
        unlockButton.Disable();
        unlockButton.onDisabledClick += () => services.Refuse(unlockButton.Object, WhereCardsComeFrom);

        var currency = services.currencyManager.GetCurrency(currencyId);
        lifetime.Follow(currency, nameof(currency.onCurrencyChanged), UpdatePriceButton);
        if (card is not null)
            lifetime.FollowCard(services.currencyManager, card, Refresh);
        Refresh();
    }

    /// <summary>Fills the picture and both requirements.</summary>
    protected abstract void ShowRequirements(Step step);

    protected abstract void Pay();

    /// <summary>Returns true if this dialog has closed to lead to the card, which then needs no dialog of its own.</summary>
    protected virtual bool LeadsToCard(VantorCurrency card) => false;

    /// <summary>Whether the player is done here once the card was upgraded in its own dialog.</summary>
    protected virtual bool ClosesAfterUpgrade(VantorCurrency card) => card.LeadsAwayWhenUpgraded();

    protected void ShowRequirements((string Text, bool IsMet) first, (string Text, bool IsMet) second)
    {
        (requirement1Label.Text, requirement1CheckMark.IsActiveSelf) = first;
        (requirement2Label.Text, requirement2CheckMark.IsActiveSelf) = second;
    }

    /// <param name="level">Counted from 0; players count from 1.</param>
    protected string LevelText(int level) => $"{services.shared.localizedLvl} {Math.Max(0, level) + 1}";

    /// <summary>Shows the card's level below its picture, or the arrow if it can be upgraded now.</summary>
    protected void ShowLevel(bool isCardPictured)
    {
        var shown = isCardPictured && card is { isUnlocked: true } ? card : null;
        var canUpgrade = shown?.CanUpgrade() ?? false;
        entityContainerButton.SetEnabled(shown is not null);
        entityLevelCircle.IsActiveSelf = shown is not null && !canUpgrade;
        upgradeArrowButton.Object.IsActiveSelf = canUpgrade;
        if (shown is null)
            return;

        levelCurrentLabel.Text = LevelText(shown.currentLevel);
        upgradeArrow.ShowFor(shown);
    }

    private void HandleUpgradePress()
    {
        if (isClosing || card is null)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        if (LeadsToCard(card))
            return;

        var cardDialog = services.ShowCardDetails(card);
        cardDialog.onBurnCardsPress += _ => CloseAll();
        cardDialog.onGotoStore += _ => CloseAll();
        cardDialog.onUpgradePress += _ =>
        {
            if (ClosesAfterUpgrade(card))
                CloseAll();
        };

        void CloseAll()
        {
            onCardDialogClose?.Invoke();
            Close();
        }
    }

    protected override void Close()
    {
        if (isClosing)
            return;

        isClosing = true;
        base.Close();
    }

    private void HandlePricePress()
    {
        if (isClosing || !CanPay)
            return;

        Close(); // first, so that the dialog doesn't change while it shrinks
        Pay();
    }

    private void ShowPrice(string currencyId, double price)
    {
        priceLabel.Text = NumberFormatter.FormatDouble(price);
        priceIcon.Picture = services.viewDataManager.OfCurrency(currencyId).topHudIconSprite;
        priceIcon.Transform.PlaceBeside(priceLabel, -0.6f * priceIcon.Transform.Size.X);
    }

    protected void Refresh()
    {
        if (isClosing)
            return;

        var step = NextStep;
        unlockButton.Object.IsActiveSelf = step is Step.Unlock;
        upgradeButton.Object.IsActiveSelf = step is Step.Upgrade;
        priceButton.Object.IsActiveSelf = step is Step.Pay;
        UpdatePriceButton();
        ShowRequirements(step);
    }

    private void UpdatePriceButton()
    {
        if (!isClosing && priceButton.isEnabled != CanPay)
            priceButton.SetEnabled(CanPay);
    }
}
