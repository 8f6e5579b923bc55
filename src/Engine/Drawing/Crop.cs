namespace Tessaro.Engine;

/// <summary>Cuts off, for the eye and for taps, what sticks out of the object's rectangle from here down.</summary>
public sealed class Crop : Component, IInDrawOrder
{
    internal Crop? Outer { get; set; }
}
