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

    [Fact]
    public void A_message_that_does_not_fit_its_arguments_is_written_as_it_is()
    {
        var log = new List<string>();
        stage.Logged += entry => log.Add(entry.Text);
        Debug.LogErrorFormat("{0} is missing", "cash");
        Debug.LogErrorFormat("{0} lacks {1}", "cash");
        Assert.Equal(["cash is missing", "{0} lacks {1}"], log);
    }

    private byte[] Picture()
    {
        stage.Step(0.1);
        using var picture = stage.Get<Screen>().Capture();
        return picture.ToPng();
    }
}
