namespace Tessaro.Engine;

/// <summary>The game's window: feeds a stage with time and input and shows it, until the player closes it.</summary>
public sealed class Window(string title) : IDisposable
{
    public string Title { get; } = title;

    /// <summary>A PNG file.</summary>
    public byte[]? Icon { get; init; }

    /// <summary>Steps the stage at the screen's pace. Returns when the window was closed or <see cref="Close"/> called.</summary>
    public void Run(Stage stage) => throw new NotImplementedException();

    public void Close() => throw new NotImplementedException();

    public void Dispose() { }
}
