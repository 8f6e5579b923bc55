/*
 * Writes the title of the new-cards dialog from authored texts. The dialog calls one of the two
 * Init methods: one for the starting pair, the other for a single record, whose title depends on
 * its type.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public sealed class FtueNewCardsTitleSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    public void InitForAssignedCards(FtueNewCardsTitleSectionData titles) => titleLabel.Text = titles.localizedNewCardsTitle;

    /// <summary>
    /// The cast gives null for a record that isn't a card, so the null case stands for plain
    /// currencies. A card type without a case of its own gets an empty title.
    /// </summary>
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

[Authored]
public sealed class FtueNewCardsTitleSectionData : ViewDataTemplate
{
    [Authored("newCardsLocId")]
    public LocalizableString localizedNewCardsTitle { get; private set; } = null!;

    [Authored("newGangCardLocId")]
    public LocalizableString localizedNewGangCardTitle { get; private set; } = null!;

    [Authored("newSupportCardLocId")]
    public LocalizableString localizedSupportCardTitle { get; private set; } = null!;

    [Authored("newSchemeCardLocId")]
    public LocalizableString localizedSchemeCardTitle { get; private set; } = null!;

    /// <summary>
    /// Used for beer, eggs or another record that isn't a VantorCurrencyData.
    /// </summary>
    [Authored("newCurrencyLocId")]
    public LocalizableString localizedNewCurrencyTitle { get; private set; } = null!;
}
