using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The heading of one list of a crate's odds.</summary>
public sealed class GachaProductOddsCategoryView : ViewTemplate
{
    private static readonly LocalizableString CardsTitle = new("CrateShop.odds.cards");
    private static readonly LocalizableString CurrenciesTitle = new("CrateShop.odds.currencies");

    [Authored]
    private Label titleLabel = null!;

    public void Init(VantorGachaSortingOption sortingOption) =>
        titleLabel.Text = sortingOption == VantorGachaSortingOption.VantorCurrency ? CardsTitle : CurrenciesTitle;
}
