using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Takes all clicks, except those on one element.</summary>
public sealed class CoverTapArea : TapArea, IPressHandler
{
    public event Action<PointerEvent>? onClick;

    /// <summary>Clicks on it go to what lies beneath.</summary>
    public Transform? opening { get; set; }

    public override bool IsHit(Vector2 point) => base.IsHit(point) && opening?.Contains(point) is not true;

    void IPressHandler.OnPointerClick(PointerEvent pointer) => onClick?.Invoke(pointer);
}
