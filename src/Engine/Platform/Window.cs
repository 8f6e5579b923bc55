namespace Tessaro.Engine;

/// <summary>The game's window: feeds a stage with time and input and shows it, until the player closes it.</summary>
public sealed class Window(string title) : IDisposable
{
    public string Title { get; } = title;

    /// <summary>A PNG file.</summary>
    public byte[]? Icon { get; init; }

    /// <summary>
    /// Steps the stage at the screen's pace. Returns when the window was closed, <see cref="Close"/> called, or the
    /// game quit by its <see cref="AppState"/>, which also hears of pause and focus.
    /// </summary>
    public void Run(Stage stage)
    {
        while (RunFrame(stage))
        {
        }
    }

    /// <summary>One frame, for whoever drives the game himself: waits for the screen, hands over the input, steps and shows the stage.</summary>
    /// <returns>Whether the window is still open.</returns>
    public bool RunFrame(Stage stage) => throw new NotImplementedException();

    public void Close() => throw new NotImplementedException();

    public void Dispose() { }
}
