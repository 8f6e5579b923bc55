namespace Vantor;

/// <summary>A popup that waits for the player; see <see cref="IDialogManager"/>.</summary>
public interface IDialog : IPopup;
