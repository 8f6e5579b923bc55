/*
 * Authored ids and messages by which FtueNewCardsDialog decides what to say. The six ids are the
 * keys under which SayAbout finds a message, and three of them also decide whether a gang card
 * gets a row about a scheme. Scheme and support cards need no id here, since their messages go by
 * the type of card.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCardsDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>The gang card that runs the first scheme.</summary>
    [Authored]
    public string WendelGorrinId { get; private set; } = null!;

    /// <summary>The gang card that opens the second scheme.</summary>
    [Authored]
    public string TobrinBrasselId { get; private set; } = null!;

    /// <summary>The gang card that opens the third scheme.</summary>
    [Authored]
    public string WendelPawsnugId { get; private set; } = null!;

    /// <summary>The gang card that feeds the fire.</summary>
    [Authored]
    public string HelmoGorrinsId { get; private set; } = null!;

    /// <summary>
    /// Only chooses the message; the title and sections follow from the kind of record.
    /// </summary>
    [Authored]
    public string beerId { get; private set; } = null!;

    [Authored]
    public string eggId { get; private set; } = null!;

    /// <summary>
    /// For the starting pair, which InitAssignedCards shows without looking at ids.
    /// </summary>
    [Authored("cardsMessageLocId")]
    public LocalizableString localizedCardsMessage { get; private set; } = null!;

    [Authored("wendelGorrinMessageLocId")]
    public LocalizableString localizedWendelGorrinMessage { get; private set; } = null!;

    [Authored("tobrinMessageLocId")]
    public LocalizableString localizedTobrinMessage { get; private set; } = null!;

    [Authored("wendelPawsnugMessageLocId")]
    public LocalizableString localizedWendelPawsnugMessage { get; private set; } = null!;

    [Authored("helmoGorrinsMessageLocId")]
    public LocalizableString localizedHelmoGorrinsMessage { get; private set; } = null!;

    /// <summary>
    /// Common to the support cards, so a new one needs no entry here.
    /// </summary>
    [Authored("supportCardMessageLocId")]
    public LocalizableString localizedSupportCardMessage { get; private set; } = null!;

    /// <summary>
    /// Common to the scheme cards; who opens the scheme is told in a separate section.
    /// </summary>
    [Authored("schemeCardMessageLocId")]
    public LocalizableString localizedSchemeCardMessage { get; private set; } = null!;

    [Authored("beerMessageLocId")]
    public LocalizableString localizedBeerMessage { get; private set; } = null!;

    [Authored("eggMessageLocId")]
    public LocalizableString localizedEggMessage { get; private set; } = null!;
}
