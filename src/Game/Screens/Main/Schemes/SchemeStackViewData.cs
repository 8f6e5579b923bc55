using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class SchemeStackViewData : ViewDataTemplate
{
    /// <summary>Seconds between two checks of the schemes that are scrolled out of sight.</summary>
    [Authored]
    public float dynamicDataUpdateInterval { get; private set; } = 0.5f;

    [Authored]
    public Colour wall { get; private set; }
}
