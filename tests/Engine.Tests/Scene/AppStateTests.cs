namespace Tessaro.Engine.Tests;

public sealed class AppStateTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Everybody_hears_once_of_each_change_whoever_fails()
    {
        var heard = new List<string>();
        var app = stage.Get<AppState>();
        app.PauseChanged += _ => throw new InvalidOperationException("broken");
        app.PauseChanged += paused => heard.Add($"paused {paused}");
        app.Quitting += () => throw new InvalidOperationException("broken");
        app.Quitting += () => heard.Add("quit");

        app.SetPaused(true);
        app.SetPaused(true);
        app.SetPaused(false);
        app.Quit();
        app.Quit();

        Assert.Equal(["paused True", "paused False", "quit"], heard);
    }

    [Theory]
    [InlineData("https://alley.example/help?a=1", true)]
    [InlineData("mailto:gang@alley.example", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("calc.exe", false)]
    public void Only_pages_and_letters_are_opened(string address, bool isOpened)
    {
        var device = stage.Get<Device>();
        device.OpenPage(address);
        Assert.Equal(isOpened, device.OpenedPages.Count == 1);
    }
}
