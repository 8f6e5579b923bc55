using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeStackViewData : ViewDataTemplate
{
    /// <summary>Seconds between two looks at the schemes out of sight.</summary>
    [Authored]
    public float dynamicDataUpdateInterval { get; private set; } = 0.5f;

    [Authored]
    public Colour wall { get; private set; }
}
