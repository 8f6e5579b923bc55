using Tessaro.Engine;

namespace Vantor;

/// <summary>The space to keep free on each side, in world units.</summary>
[Authored]
public struct Margins
{
    public float left;
    public float right;
    public float top;
    public float bottom;
}
