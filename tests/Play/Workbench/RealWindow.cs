using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Shows a play in a window, at the speed of a player.</summary>
internal sealed class RealWindow(string title) : IPlayWindow
{
    private readonly Window window = new(title);

    public void RunFrame(Stage stage)
    {
        if (!window.RunFrame(stage))
            throw new PlayFailedException("The window was closed.");
    }

    public void Dispose() => window.Dispose();
}
