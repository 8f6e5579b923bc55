/*
 * Shows a card's level and a bar of owned copies against those needed for the next upgrade. Init
 * stores the card and services, follows the card's upgrades and its copies' changes, and draws
 * once; each later event runs UpdateProgress again. ShowLevelOr works beside this and decides
 * whether the level or the upgrade arrow is visible. It reads the stored card, so Init must come
 * first.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A card's level, and its copies against those that the next level needs.</summary>
public sealed class UpgradeProgressView : ViewTemplate
{
    /// <summary>In characters. Larger numbers take the icon's place.</summary>
    private const int RoomBesideIcon = 7;

    [Authored]
    private ProgressBar progressBar = null!;

    [Authored]
    private SceneObject levelBacking = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private Label progressLabel = null!;

    [Authored]
    private Colour barDefaultLabelColor = Colour.White;

    [Authored]
    private Colour barFullLabelColor = new(0, 0, 0);

    private VantorCurrency card = null!;
    private ScreenServices services = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        (this.card, this.services) = (card, services);
        var copies = services.currencyManager.GetCurrencyConnector(card.upgradeableId);
        // Both events are needed: an upgrade changes the level and the requirement, while new
        // copies change the owned count.
        lifetime.Follow(card, nameof(card.onUpgrade), UpdateProgress);
        lifetime.Follow(copies, nameof(copies.onViewCurrencyChanged), UpdateProgress);
        UpdateProgress();
    }

    public void Init(VantorCurrency card, ScreenServices services, float desiredWidth, float desiredHeight)
    {
        Transform.Size = new Vector2(desiredWidth, desiredHeight);
        Init(card, services);
    }

    public void HideLevel() => levelBacking.IsActiveSelf = false;

    public void ShowLevel() => levelBacking.IsActiveSelf = true;

    public void UpdateLabel(double level) => levelLabel.Text = $"{level}";

    /// <summary>The arrow takes the level's place while the card can be upgraded.</summary>
    public void ShowLevelOr(UpgradeAttractView attract)
    {
        // Must run before the next line, because isHidden reads the marker that ShowFor switches.
        attract.ShowFor(card);
        levelBacking.IsActiveSelf = attract.isHidden;
    }

    private void UpdateProgress()
    {
        var shared = services.shared;
        var viewData = services.viewDataManager.Get<UpgradeProgressViewData>();
        var (owned, required) = (card.Get(), card.GetUpgradeRequirement(card.upgradeableId));
        // A requirement of 0 counts as full with 0 copies too, which also keeps the division below
        // from running with a zero divisor.
        var isFull = owned >= required;

        UpdateLabel(card.shownLevel);
        progressBar.SetFillSprite(isFull ? viewData.barFillFullSprite : viewData.barFillDefaultSprite);
        // A surplus is held at 1: 7 copies of 5 fill the bar and no more, though the label still
        // says 7/5.
        progressBar.SetProgress(isFull ? 1 : (float)(owned / required));
        progressLabel.Colour = isFull ? barFullLabelColor : barDefaultLabelColor;
        var copies = required > 0 ? $"{owned}/{required}" : shared.localizedMax;
        // The slash counts as well: "120/500" has 7 characters and keeps the icon, "1200/500" has
        // 8 and loses it. The localized maximum text goes through the same test.
        progressLabel.Text = copies.Length <= RoomBesideIcon ? $"{shared.tmpCardOutlineIcon} {copies}" : copies;
    }
}

[Authored]
public sealed class UpgradeProgressViewData : ViewDataTemplate
{
    [Authored]
    public Picture barFillDefaultSprite { get; private set; } = null!;

    [Authored]
    public Picture barFillFullSprite { get; private set; } = null!;
}
