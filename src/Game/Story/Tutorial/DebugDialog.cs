using Tessaro.Engine;

namespace Vantor;

/// <summary>A plain message with which an author can stop a tutorial.</summary>
public sealed class DebugDialog : PopupView, IDialog
{
    [Authored]
    private TzoButton backButton = null!;

    [Authored]
    private Label backButtonLabel = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label contentLabel = null!;

    /// <summary>The subscriber removes the dialog.</summary>
    public event Action? onClosePress;

    public void Init(string title, string content, string buttonText)
    {
        (titleLabel.Text, contentLabel.Text, backButtonLabel.Text) = (title, content, buttonText);
        backButton.onClick += HandleClosePress;
    }

    public void HandleClosePress() => onClosePress?.Invoke();

    public override void HandleUnderlayPress() => HandleClosePress();

    public override void HandleBackButtonPressed() => HandleClosePress();
}

[Authored]
public sealed class DebugDialogData : ViewDataTemplate, IDialogViewData;
