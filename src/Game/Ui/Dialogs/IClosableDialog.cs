namespace Vantor;

/// <summary>A dialog that the player can close. <see cref="DialogShortcuts.OpenDialog"/> answers that by removing it.</summary>
public interface IClosableDialog : IDialog
{
    /// <summary>The dialog asks to be closed. It stays until a subscriber removes it.</summary>
    event Action? onClosePress;
}
