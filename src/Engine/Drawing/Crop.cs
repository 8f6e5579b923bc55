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

internal static class CropChain
{
    /// <summary>Whether this crop or one around it lets things stand over the sides.</summary>
    public static bool IsOverSides(this Crop? crop)
    {
        while (crop is not (null or OverSides))
            crop = crop.Outer;
        return crop is not null;
    }
}
