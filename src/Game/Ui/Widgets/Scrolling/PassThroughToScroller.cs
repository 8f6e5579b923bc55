using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Passes drags that begin on its children to a scroller that isn't one of its parents.</summary>
public sealed class PassThroughToScroller : Component, IDragHandler
{
    [Authored]
    private CustomScroller? passThroughTo;

    public void Init(CustomScroller scroller) => passThroughTo = scroller;

    public Vector2 Follow(Vector2 way) => passThroughTo?.Follow(way) ?? way;

    public void OnBeginDrag(PointerEvent pointer) => passThroughTo?.TakeDrag(pointer);
}
