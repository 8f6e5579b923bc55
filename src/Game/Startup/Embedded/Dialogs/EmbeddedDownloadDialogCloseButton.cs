using Tessaro.Engine;

namespace Vantor;

/// <summary>The cross that declines a download. Its whole picture goes down.</summary>
public sealed class EmbeddedDownloadDialogCloseButton : SinkingButton
{
    [Authored]
    private Sprite buttonSprite = null!;

    protected override Transform SinkingPart => buttonSprite.Transform;
}
