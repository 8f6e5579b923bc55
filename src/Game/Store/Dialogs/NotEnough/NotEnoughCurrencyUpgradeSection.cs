using Tessaro.Engine;

namespace Vantor;

/// <summary>The card, its level and the next one.</summary>
public sealed class NotEnoughCurrencyUpgradeSection : GenericDialogSectionBase
{
    [Authored]
    private MiniCardView miniCard = null!;

    [Authored]
    private Label currentLevel = null!;

    [Authored]
    private Label nextLevel = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        var level = services.viewDataManager.Get<NotEnoughCurrencyUpgradeSectionData>().currencyLevelLocId;
        this.AdoptNestedViews(_layerableElements, _layerableText);
        miniCard.Init(card, services);
        miniCard.DisableInput();
        (currentLevel.Text, nextLevel.Text) = (
            level.FormatLocalized(card.currentLevel + 1),
            level.FormatLocalized(card.currentLevel + 2)
        );
    }
}
