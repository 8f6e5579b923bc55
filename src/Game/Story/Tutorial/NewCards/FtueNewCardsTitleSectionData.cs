/*
 * Holds the localized titles of the new-cards dialog, one for the cards in general and one each
 * for gang card, support card, scheme card and currency. The authored keys differ from the
 * property names, so renaming a property leaves its key alone.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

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

    [Authored("newCurrencyLocId")]
    public LocalizableString localizedNewCurrencyTitle { get; private set; } = null!;
}
