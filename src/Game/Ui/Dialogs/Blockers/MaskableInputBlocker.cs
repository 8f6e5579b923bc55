using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Blocks clicks to what lies beneath it, except inside the areas added as masks.</summary>
public sealed class MaskableInputBlocker : TapArea
{
    private readonly List<Graphic> maskRenderers = [];
    private readonly List<Transform> maskTransforms = [];

    public void AddMaskArea(Graphic maskRenderer) => maskRenderers.Add(maskRenderer);

    public void AddMaskArea(Transform maskTransform) => maskTransforms.Add(maskTransform);

    public void RemoveMaskArea(Graphic maskRenderer) => maskRenderers.Remove(maskRenderer);

    public void RemoveMaskArea(Transform maskTransform) => maskTransforms.Remove(maskTransform);

    public static Rect GetWorldRect(Transform maskTransform) => maskTransform.WorldBounds;

    public override bool IsHit(Vector2 point) =>
        base.IsHit(point)
        && !maskRenderers.Exists(mask =>
            mask is { IsAlive: true, Enabled: true, Object.IsActiveSelf: true } && Covers(mask.Bounds, point)
        )
        && !maskTransforms.Exists(mask =>
            mask.Object is { IsAlive: true, IsActiveSelf: true } && Covers(GetWorldRect(mask), point)
        );

    /// <summary>A point on the edge counts as covered.</summary>
    private static bool Covers(Rect area, Vector2 point) =>
        point.X >= area.Left && point.X <= area.Right && point.Y >= area.Bottom && point.Y <= area.Top;
}
