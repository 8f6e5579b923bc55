using Tessaro.Engine;

namespace Vantor;

/// <summary>The rules by which presentations wait for each other.</summary>
[Authored]
public sealed class PresentationConfig : DataAsset
{
    [Authored("details")]
    public PresentationDetails[] presentationDetails { get; private set; } = [];
}
