using Tessaro.Engine;

namespace Vantor;

/// <summary>Lists a crate's odds: its cards by rarity, then its currencies.</summary>
public sealed class GachaProductOddsDialog : PopupView, IDialog
{
    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    private ScreenServices services = null!;

    /// <summary>It asks to be closed. The subscriber removes it.</summary>
    public event Action? onClosePress;

    public void Init(CrateOdds odds, ScreenServices services)
    {
        this.services = services;
        foreach (var list in Enum.GetValues<VantorGachaSortingOption>())
            AddSection(list, odds.GetRows(list));
        layoutGroup.ForceUpdateContents();
        scroller.Init(layoutGroup, services.globalUpdateManager);
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
        closeButton.onClick += HandleClosePress;
    }

    public void HandleClosePress()
    {
        services.audioController.PlaySFXSound("sfx_ui_window_close");
        onClosePress?.Invoke();
    }

    public override void HandleUnderlayPress() => HandleClosePress();

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    private void AddSection(VantorGachaSortingOption list, (string Id, double Percent, double Max)[] rows)
    {
        if (rows.Length == 0)
            return;

        var views = services.viewDataManager;
        AddRow<GachaProductOddsCategoryView>(views.Get<GachaProductOddsCategoryViewData>()).Init(list);
        foreach (var (id, percent, max) in rows)
        {
            var name =
                list == VantorGachaSortingOption.Currency
                    ? views.OfCurrency(id).localizedName
                    : views.OfRarity(id).rarityNameLocId;
            AddRow<GachaProductOddsSlotView>(views.Get<GachaProductOddsSlotViewData>())
                .Init(name, max, percent, views.Get<SharedViewData>());
        }
    }

    private T AddRow<T>(IViewData data)
        where T : ViewTemplate
    {
        var row = lifetime.AddView<T>(services.viewManager, data, layoutGroup.Transform);
        _layerableElements.Stack(row.layerableElements);
        _layerableText.Stack(row.layerableText);
        return row;
    }
}
