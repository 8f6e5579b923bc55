using Tessaro.Engine;

namespace Vantor;

/// <summary>Its caption goes down with its face.</summary>
public sealed class EmbeddedErrorDialogConfirmButton : SinkingButton
{
    [Authored]
    private Label buttonLabel = null!;

    protected override Transform SinkingPart => buttonLabel.Transform;
}
