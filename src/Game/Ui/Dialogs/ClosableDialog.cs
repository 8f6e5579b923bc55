namespace Vantor;

/// <summary>A dialog that the player can close. <see cref="DialogShortcuts.OpenDialog"/> answers that by removing it.</summary>
public interface IClosableDialog : IDialog
{
    /// <summary>The dialog asks to be closed. It stays until a subscriber removes it.</summary>
    event Action? onClosePress;
}

/// <summary>
/// The base of a dialog with a layout of its own, which Escape closes. One that is a column of sections is a
/// <see cref="GenericDialog"/>.
/// </summary>
public abstract class ClosableDialog : PopupView, IClosableDialog
{
    public event Action? onClosePress;

    protected ScreenServices services { get; set; } = null!;

    protected virtual string CloseSound => VantorAudioDataBase.BACK;

    protected virtual bool ClosesOnUnderlayPress => true;

    public virtual void HandleClosePress()
    {
        services.audioController.PlaySFXSound(CloseSound);
        Close();
    }

    public override void HandleUnderlayPress()
    {
        if (ClosesOnUnderlayPress)
            HandleClosePress();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    /// <summary>Asks to be closed, without a sound.</summary>
    protected virtual void Close() => onClosePress?.Invoke();
}
