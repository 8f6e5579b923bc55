using Tessaro.Engine;

namespace Vantor;

/// <summary>Says how much must be downloaded before the game can be played, and asks whether to do it.</summary>
public sealed class EmbeddedDownloadDialog : StartupDialog
{
    [Authored]
    private Label downloadBody = null!;

    [Authored]
    private Label downloadDataInfo = null!;

    [Authored]
    private TzoButton confirmButton = null!;

    [Authored]
    private Label confirmButtonLabel = null!;

    [Authored]
    private TzoButton cancelButton = null!;

    public event Action? onConfirmPressed;

    public event Action? onCancelPressed;

    public void Init(EmbeddedDownloadDialogData data, long byteSize) =>
        Init(data.GetTitle(), data.GetBody(), data.GetDataInfo(byteSize, inMB: true), data.confirmButtonLabel);

    public void Init(string downloadTitle, string downloadMessage, string downloadDataInfo, string confirmLabel)
    {
        OnPress(confirmButton, () => onConfirmPressed?.Invoke());
        OnPress(cancelButton, () => onCancelPressed?.Invoke());
        InitDisplay(downloadTitle, downloadMessage, downloadDataInfo, confirmLabel);
    }

    public void InitDisplay(string title, string message, string downloadDataInfo, string confirmLabel)
    {
        ShowTitle(title);
        (downloadBody.Text, this.downloadDataInfo.Text, confirmButtonLabel.Text) = (message, downloadDataInfo, confirmLabel);
    }

    public override void Cleanup() => (onConfirmPressed, onCancelPressed) = (null, null);
}
