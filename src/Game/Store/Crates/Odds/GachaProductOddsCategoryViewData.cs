using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>One list of the odds dialog. They are shown in the order of the file.</summary>
[Authored, ListedViewData]
public sealed class GachaProductOddsCategoryViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString? vantorCurrencyTitleLocId;

    [Authored]
    private LocalizableString? currencyTitleLocId;

    [Authored]
    public bool IsActive { get; private set; } = true;

    [Authored]
    public VantorGachaSortingOption sortingOption { get; private set; }

    public string localizedVantorCurrencyTitle => vantorCurrencyTitleLocId?.GetLocalized() ?? "";

    public string localizedCurrencyTitle => currencyTitleLocId?.GetLocalized() ?? "";
}
