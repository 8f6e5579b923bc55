/*
 * Builds one heading with the rows of odds below it. The category view gets rows that CrateOdds
 * has already calculated, makes a slot view for each and then fits its own height to them. Its
 * view data decides through sortingOption which heading is used and whether the ids are looked up
 * as rarities or as currencies. The order in Init matters: the rows must exist before the layout
 * is updated, and the layout before its height is read.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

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

    /// <summary>
    /// Usable only once Init has stored viewData.
    /// </summary>
    private bool ListsCards => viewData.sortingOption == VantorGachaSortingOption.VantorCurrency;

    /// <summary>
    /// The rows must come from the same list as viewData.sortingOption, or their ids are looked up
    /// in the wrong place.
    /// </summary>
    public void Init(GachaProductOddsCategoryViewData viewData, OddsRow[] rows, ScreenServices services)
    {
        (this.viewData, this.services) = (viewData, services);
        SetTitle();
        InitSlots(rows);
        // Brings contentRect up to date with the new rows before its height is read.
        layoutGroup.ForceUpdateContents();
        // A content height of 200 with an offset of -40 gives 240, so the space above the group is
        // counted too.
        Transform.Size = Transform.Size with { Y = layoutGroup.contentRect.Height - layoutGroup.Transform.Offset.Y };
        // Hands the fitted size to the surrounding layout as a minimum, so it has to follow the
        // resizing.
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
            // The row lists the percentage before the maximum, but Init takes them the other way
            // round. Both are doubles, so the compiler wouldn't notice a swap.
            slot.Init(SetSlotTitle(id), max, percent, services.shared);
            StackChild(slot);
        }
    }

    private string SetSlotTitle(string id) =>
        ListsCards
            ? services.viewDataManager.OfRarity(id).rarityNameLocId
            : services.viewDataManager.OfCurrency(id).localizedName;
}

/// <summary>One list of the odds dialog. They are shown in the order of the file.</summary>
[Authored, ListedViewData]
public sealed class GachaProductOddsCategoryViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString? vantorCurrencyTitleLocId;

    [Authored]
    private LocalizableString? currencyTitleLocId;

    /// <summary>
    /// Active unless the data says otherwise. The odds dialog asks only for active categories.
    /// </summary>
    [Authored]
    public bool IsActive { get; private set; } = true;

    /// <summary>
    /// Left unset, it is VantorCurrency, the enum's zero value, and so lists cards.
    /// </summary>
    [Authored]
    public VantorGachaSortingOption sortingOption { get; private set; }

    /// <summary>
    /// Read only when sortingOption is VantorCurrency; the other list reads localizedCurrencyTitle.
    /// </summary>
    public string localizedVantorCurrencyTitle => vantorCurrencyTitleLocId?.GetLocalized() ?? "";

    public string localizedCurrencyTitle => currencyTitleLocId?.GetLocalized() ?? "";
}

[Authored]
public sealed class GachaProductOddsSlotViewData : ViewDataTemplate;

/// <summary>The odds of one rarity or currency.</summary>
public sealed class GachaProductOddsSlotView : ViewTemplate
{
    [Authored]
    private Label typeLabel = null!;

    [Authored]
    private Label upToLabel = null!;

    [Authored]
    private Label percentLabel = null!;

    public void Init(string slotName, double maxAmount, double percent, SharedViewData shared)
    {
        typeLabel.Text = slotName;
        upToLabel.Text = $"{shared.localizedUpTo} {NumberFormatter.FormatDouble(maxAmount)}";
        // The value is already on a scale of 0 to 100. It gets two decimals, so 12.5 reads as
        // 12.50 and a chance of 0.001 as 0.00.
        percentLabel.Text = $"{percent:N2}{shared.localizedPercentSign.GetLocalized()}";
    }
}
