using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A component that the mouse wheel moves while the pointer is over it.</summary>
public interface IWheelHandler
{
    /// <param name="steps">Notches of the wheel; up and right are positive.</param>
    void OnWheel(PointerEvent pointer, Vector2 steps);
}
