using Tessaro.Engine;

namespace Vantor;

public sealed class FtueNewCardsTitleSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    public void InitForAssignedCards(FtueNewCardsTitleSectionData titles) => titleLabel.Text = titles.localizedNewCardsTitle;

    public void InitForCard(ICurrencyData currencyData, FtueNewCardsTitleSectionData titles) =>
        titleLabel.Text = (currencyData as VantorCurrencyData)?.currencyType switch
        {
            null => titles.localizedNewCurrencyTitle,
            VantorCurrencyType.Scheme => titles.localizedSchemeCardTitle,
            VantorCurrencyType.Gang => titles.localizedNewGangCardTitle,
            VantorCurrencyType.Support => titles.localizedSupportCardTitle,
            _ => "",
        };
}
