using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player is asked to download bundles.</summary>
public sealed class VantorDownloadPromptEvent : TrackwellEvent
{
    public const int ASSET_BUNDLE_SIZE_SIZE = 40;

    public VantorDownloadPromptEvent(string? actionName, string? size)
        : base("downloadPrompt")
    {
        Add("name", actionName, 64);
        Add("size", size, ASSET_BUNDLE_SIZE_SIZE);
    }
}
