using Tessaro.Engine;

namespace Vantor;

/// <summary>Who waits for whom on screen.</summary>
[Authored]
public sealed class PresentationConfig : DataAsset
{
    [Authored("details")]
    public PresentationDetails[] presentationDetails { get; private set; } = [];
}
