/*
 * Shows a message that the player can only confirm. The button, the back key and a press outside
 * the dialog all lead to Confirm, which plays a sound and raises onConfirmPressed. The dialog
 * doesn't remove itself; that is left to the subscriber.
 */
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A title, a message and a button.</summary>
public sealed class SimpleMessageDialog : PopupView, IDialog
{
    private const float RibbonPadding = 68;

    [Authored]
    private Sprite ribbon = null!;

    [Authored]
    private Label title = null!;

    [Authored]
    private Label message = null!;

    [Authored]
    private Label buttonLabel = null!;

    [Authored]
    private TzoButton button = null!;

    private IAudioController audioController = null!;

    /// <summary>Raised once, however often the player clicks while the dialog closes.</summary>
    public event Action? onConfirmPressed;

    public void Init(
        string title,
        string message,
        string buttonLabel,
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController
    )
    {
        this.audioController = audioController;
        (this.title.Text, this.message.Text, this.buttonLabel.Text) = (title, message, buttonLabel);
        // Measures the rendered title, so the text must be set first.
        ribbon.FitTo(this.title, RibbonPadding);
        button.onClick += Confirm;
    }

    public override void HandleBackButtonPressed() => Confirm();

    public override void HandleUnderlayPress() => Confirm();

    public override void Cleanup() => onConfirmPressed = null;

    private void Confirm()
    {
        // Without a subscriber a press does nothing, not even play the sound. This also stops
        // repeated presses.
        if (onConfirmPressed is not { } confirmed)
            return;

        // Cleared before the call, so a press that arrives while the handler runs finds no
        // subscriber. The local variable still holds the handlers to call.
        onConfirmPressed = null;
        audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        confirmed();
    }
}

[Authored]
public sealed class SimpleMessageDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString buttonLabel { get; private set; } = null!;
}
