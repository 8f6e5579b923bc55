using Tessaro.Engine;

namespace Vantor;

/// <summary>Hands drags that begin on something inside to a scroller that isn't around it.</summary>
public sealed class PassThroughToScroller : Component, IDragHandler
{
    [Authored]
    private CustomScroller? passThroughTo;

    public void Init(CustomScroller scroller) => passThroughTo = scroller;

    public void OnBeginDrag(PointerEvent pointer) => passThroughTo?.TakeDrag(pointer);
}
