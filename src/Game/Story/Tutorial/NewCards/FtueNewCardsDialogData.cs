using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueNewCardsDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>The scheme card that every player starts with.</summary>
    [Authored]
    public string schemeCardId { get; private set; } = null!;

    /// <summary>The gang card that every player starts with.</summary>
    [Authored]
    public string gangCardId { get; private set; } = null!;

    /// <summary>Cards with a line of their own, whose text id is "NewCard." and the card's id.</summary>
    [Authored]
    public string[] explainedCardIds { get; private set; } = [];
}
