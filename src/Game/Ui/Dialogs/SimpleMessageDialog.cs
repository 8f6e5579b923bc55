using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>A title, a message and a button.</summary>
public sealed class SimpleMessageDialog : PopupView, IDialog
{
    [Authored] private Label _title = null!;
    [Authored] private Label _message = null!;
    [Authored] private Label _buttonLabel = null!;
    [Authored] private TzoButton _button = null!;

    private IAudioController _audioController = null!;

    public event Action? onConfirmPressed;

    public void Init(string title, string message, string buttonLabel, ViewDataManager viewDataManager, IViewManager viewManager, IAudioController audioController)
    {
        _audioController = audioController;
        (_title.Text, _message.Text, _buttonLabel.Text) = (title, message, buttonLabel);
        _button.onClick += Confirm;
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
    }

    public override void HandleBackButtonPressed() => Confirm();

    public override void Cleanup() => onConfirmPressed = null;

    private void Confirm()
    {
        _audioController.PlaySFXSound("sfx_ui_back");
        onConfirmPressed?.Invoke();
    }
}
