using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class DebugTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_developers_console_writes_errors_over_the_picture_until_it_is_cleared_or_hidden()
    {
        var empty = Picture();
        Debug.developerConsoleVisible = true;
        Debug.LogWarning("careful");
        Assert.Equal(empty, Picture());

        Debug.logger.Write(LogLevel.Error, "broken");
        var written = Picture();
        Assert.NotEqual(empty, written);

        Debug.developerConsoleVisible = false;
        Assert.Equal(empty, Picture());

        Debug.developerConsoleVisible = true;
        Assert.Equal(written, Picture());

        Debug.ClearDeveloperConsole();
        Assert.Equal(empty, Picture());
    }

    private byte[] Picture()
    {
        stage.Step(0.1);
        using var picture = stage.Get<Screen>().Capture();
        return picture.ToPng();
    }
}
