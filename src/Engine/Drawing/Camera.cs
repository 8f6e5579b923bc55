using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Looks straight at the world. Screen points are pixels of the game's area, from its lower left corner.</summary>
public sealed class Camera
{
    /// <summary>The centre of the picture. What is nearer than the camera isn't drawn.</summary>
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
}
