using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Looks straight at the world. Screen points are pixels of the game's area, from its lower left corner.</summary>
public sealed class Camera
{
    /// <summary>The centre of the picture. What is behind the camera isn't drawn.</summary>
    public Vector3 Position { get; set; } = new(0, 0, -10);

    /// <summary>Half the height of the visible world.</summary>
    public float OrthographicSize { get; set; }

    /// <summary>Width divided by height.</summary>
    public float Aspect => PixelSize.X / PixelSize.Y;

    public Vector2 PixelSize { get; internal set; }

    public Colour Background { get; set; } = Colour.Parse("#2B1A3F");

    public Vector2 ToWorld(Vector2 screen) =>
        (screen - PixelSize / 2) * (2 * OrthographicSize / PixelSize.Y) + new Vector2(Position.X, Position.Y);

    public Vector2 ToScreen(Vector2 world) =>
        (world - new Vector2(Position.X, Position.Y)) * (PixelSize.Y / (2 * OrthographicSize)) + PixelSize / 2;

    /// <summary>Whether the graphic is before the camera. Screens are put away by moving them behind it.</summary>
    internal bool Sees(Graphic graphic) => graphic.Transform.World.M43 >= Position.Z;

    /// <summary>The way from the world to a canvas, where y points down.</summary>
    internal Matrix3x2 ToPixels(Vector2 centre, float height)
    {
        var scale = height / (2 * OrthographicSize);
        return new Matrix3x2(scale, 0, 0, -scale, centre.X - Position.X * scale, centre.Y + Position.Y * scale);
    }
}
