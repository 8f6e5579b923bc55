using Tessaro.Engine;
using Tessaro.Services.Localization;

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

[Authored]
public sealed class EmbeddedDownloadDialogData : DataAsset
{
    [Authored]
    private LocalizableString downloadTitle = null!;

    [Authored]
    private LocalizableString downloadBody = null!;

    [Authored]
    public LocalizableString confirmButtonLabel { get; private set; } = null!;

    /// <summary>For a layout whose cancel button has a caption. Ours is a cross.</summary>
    [Authored]
    public LocalizableString? cancelButtonLabel { get; private set; }

    public string GetTitle() => downloadTitle;

    public string GetBody() => downloadBody;

    public string GetDataInfo(long byteSize, bool inMB) => AssetBundleUtilities.FormatBytes(byteSize, inMB);
}

/// <summary>The cross that declines a download. Its whole picture goes down.</summary>
public sealed class EmbeddedDownloadDialogCloseButton : SinkingButton
{
    [Authored]
    private Sprite buttonSprite = null!;

    protected override Transform SinkingPart => buttonSprite.Transform;
}
