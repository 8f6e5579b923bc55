using System.Numerics;

namespace Tessaro.Engine;

/// <summary>What an object asks of the layout group around it. Negative sizes ask for nothing.</summary>
public sealed class LayoutElement : Component
{
    private static readonly Vector2 None = new(-1);

    [Authored]
    public Vector2 Minimum { get; set; } = None;

    [Authored]
    public Vector2 Preferred { get; set; } = None;

    /// <summary>The group leaves the object where it is.</summary>
    [Authored]
    public bool Ignored { get; set; }
}
