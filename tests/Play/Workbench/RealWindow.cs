using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Shows a play in a window, in real time.</summary>
internal sealed class RealWindow(string title) : IPlayWindow
{
    private readonly Window window = new(title);

    public void RunFrame(Stage stage)
    {
        if (!window.RunFrame(stage))
            throw new WindowClosedException();
    }

    public void Dispose() => window.Dispose();
}
