namespace Vantor;

/// <summary>Shows a card that the player has just got for the first time.</summary>
public interface ICardUnlockPresentation : IPresentable
{
    event Action? onCardUnlockDialogClosed;

    /// <summary>Raised once, when everything about the card has been shown.</summary>
    event Action? onPresentationCompleteExtern;
}
