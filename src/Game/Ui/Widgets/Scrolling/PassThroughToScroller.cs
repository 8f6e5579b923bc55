using Tessaro.Engine;

namespace Vantor;

/// <summary>Hands drags that begin on something inside to a scroller that isn't around it.</summary>
public sealed class PassThroughToScroller : Component, IDragHandler
{
    [Authored] private CustomScroller? _passThroughTo;

    public void Init(CustomScroller scroller) => _passThroughTo = scroller;

    public void OnBeginDrag(PointerEvent pointer) => _passThroughTo?.TakeDrag(pointer);
}
