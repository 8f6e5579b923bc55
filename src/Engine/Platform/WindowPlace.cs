using System.Globalization;

namespace Tessaro.Engine;

public enum WindowMode
{
    Normal,
    Maximised,
    FullScreen,
}

/// <summary>
/// Where a window stands on the desktop, in the desktop's units and without its frame. A maximised one goes back there.
/// </summary>
public sealed record WindowPlace(int X, int Y, int Width, int Height, WindowMode Mode = WindowMode.Normal)
{
    private const float PreferredHeight = Screen.UsualCanvasHeight;
    private const float PreferredAspect = Screen.CanvasWidth / Screen.UsualCanvasHeight;

    private int Right => X + Width;

    private int Bottom => Y + Height;

    /// <summary>In the middle of the screen and as large as the layout, if there is room, which laptops don't have.</summary>
    /// <param name="free">The part of the screen that no taskbar covers, without the window's frame.</param>
    /// <param name="scale">How much larger than usual the player wants everything.</param>
    public static WindowPlace ForNewPlayer(WindowPlace free, float scale)
    {
        const float Air = 0.95f;
        var height = (int)Math.Min(PreferredHeight * scale, free.Height * Air);
        var width = (int)(height * PreferredAspect);
        return new WindowPlace(free.X + (free.Width - width) / 2, free.Y + (free.Height - height) / 2, width, height);
    }

    /// <summary>The same shape, made smaller and moved as little as it takes.</summary>
    public WindowPlace FitInto(WindowPlace free)
    {
        var shrink = Math.Min(1, Math.Min((float)free.Width / Width, (float)free.Height / Height));
        var (width, height) = ((int)(Width * shrink), (int)(Height * shrink));
        return this with
        {
            X = Math.Clamp(X, free.X, free.Right - width),
            Y = Math.Clamp(Y, free.Y, free.Bottom - height),
            Width = width,
            Height = height,
        };
    }

    /// <summary>Reads what <see cref="ToString"/> has written, or returns null.</summary>
    public static WindowPlace? Parse(string text)
    {
        var words = text.Split(' ');
        return
            words.Length == 5
            && Array.ConvertAll(words[..4], word => int.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : 0)
                is [var x, var y, > 0 and var width, > 0 and var height]
            && Enum.TryParse<WindowMode>(words[4], out var mode)
            ? new WindowPlace(x, y, width, height, mode)
            : null;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{X} {Y} {Width} {Height} {Mode}");
}
