using Tessaro.Engine;

namespace Vantor;

/// <summary>Room to keep at each side, in world units.</summary>
[Authored]
public struct Margins
{
    public float left;
    public float right;
    public float top;
    public float bottom;
}
