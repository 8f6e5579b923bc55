using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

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
