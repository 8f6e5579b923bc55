using Tessaro.Engine;

namespace Tessaro.Core;

public static class CameraExtensions
{
    /// <summary>Draws the screen once more, as large as asked for, and writes it as a PNG file.</summary>
    public static void SaveScreenshot(
        this Camera camera,
        int width,
        int height,
        int scale,
        string path,
        string fileName,
        bool useTransparentBackground
    )
    {
        var screen = Stage.Current.Get<Screen>();
        var (size, background) = (screen.WindowSize, camera.Background);
        try
        {
            if (useTransparentBackground)
                camera.Background = Colour.Clear;
            screen.Resize(width * scale, height * scale, screen.Dpi);
            using var picture = screen.CaptureWindow();
            picture.Save(Path.Combine(path, fileName + ".png"));
        }
        finally
        {
            camera.Background = background;
            screen.Resize((int)size.X, (int)size.Y, screen.Dpi);
        }
    }
}
