using Tessaro.Engine;

namespace Vantor;

/// <summary>The card, with its level now and after the upgrade.</summary>
public sealed class SchemeCardUpgradeSection : GenericDialogSectionBase
{
    [Authored]
    private MiniCardView cardView = null!;

    [Authored]
    private ValueStep levels = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        var data = services.viewDataManager.Get<SchemeCardUpgradeSectionData>();
        cardView.Init(card, services);
        levels.Show(data.FormatCurrencyLevel(card.currentLevel + 1), data.FormatCurrencyLevel(card.currentLevel + 2));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _layerableElements.Add(cardView.layerableElements);
    }
}
