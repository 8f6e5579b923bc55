namespace Tessaro.Engine;

/// <summary>Cuts off, for the eye and for clicks, what sticks out of the object's rectangle from here down.</summary>
public class Crop : Component, IInDrawOrder
{
    internal Crop? Outer { get; set; }
}

/// <summary>
/// Lets what is drawn from here down stick out of the game to the left and right, over what a wide window shows there.
/// </summary>
public sealed class OverSides : Crop;
