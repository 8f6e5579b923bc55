namespace Tessaro.Engine;

/// <summary>A component that is dragged, once the pointer has moved further than <see cref="Input.DragThreshold"/>.</summary>
public interface IDragHandler
{
    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnEndDrag(PointerEvent pointer) { }
}
