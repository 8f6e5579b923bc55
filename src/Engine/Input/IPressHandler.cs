namespace Tessaro.Engine;

/// <summary>A component that is pressed: it gets what hits a graphic on its object or below.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer) { }

    /// <summary>After a press on this component, wherever the pointer is by now. Also when a drag elsewhere ends the press.</summary>
    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>The pressed pointer left the component.</summary>
    void OnPointerExit(PointerEvent pointer) { }

    /// <summary>Pressed and released over this component.</summary>
    void OnPointerClick(PointerEvent pointer) { }
}
