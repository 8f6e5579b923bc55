using Tessaro.Engine;

namespace Vantor;

/// <summary>One list of a crate's odds, under its heading.</summary>
public sealed class GachaProductOddsCategoryView : ViewTemplate
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    private GachaProductOddsCategoryViewData viewData = null!;
    private ScreenServices services = null!;

    private bool ListsCards => viewData.sortingOption == VantorGachaSortingOption.VantorCurrency;

    public void Init(GachaProductOddsCategoryViewData viewData, OddsRow[] rows, ScreenServices services)
    {
        (this.viewData, this.services) = (viewData, services);
        SetTitle();
        InitSlots(rows);
        layoutGroup.ForceUpdateContents();
        Transform.Size = Transform.Size with { Y = layoutGroup.contentRect.Height - layoutGroup.Transform.Offset.Y };
        Object.GetOrAdd<LayoutElement>().Minimum = Transform.Size;
    }

    private void SetTitle() =>
        titleLabel.Text = ListsCards ? viewData.localizedVantorCurrencyTitle : viewData.localizedCurrencyTitle;

    private void InitSlots(OddsRow[] rows)
    {
        var data = services.viewDataManager.Get<GachaProductOddsSlotViewData>();
        foreach (var (id, percent, max) in rows)
        {
            var slot = lifetime.AddView<GachaProductOddsSlotView>(services.viewManager, data, layoutGroup.Transform);
            slot.Init(SetSlotTitle(id), max, percent, services.shared);
            StackChild(slot);
        }
    }

    private string SetSlotTitle(string id) =>
        ListsCards
            ? services.viewDataManager.OfRarity(id).rarityNameLocId
            : services.viewDataManager.OfCurrency(id).localizedName;
}
