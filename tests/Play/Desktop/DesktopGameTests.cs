using System.Threading;
using Tessaro.Engine;
using Vantor.Desktop;

namespace Vantor.Play;

/// <summary>The program as the player runs it, at its own speed and without its window.</summary>
public sealed class DesktopGameTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("alley-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void What_was_done_last_is_there_when_the_window_opens_again()
    {
        Open(game => game.Episode!.businesses[0].Buy());
        Open(game => Assert.True(game.Episode!.businesses[0].businessSavedData.isPurchased));
    }

    /// <summary>Starts the program, acts, and closes it in the same frame.</summary>
    private void Open(Action<Loader> act)
    {
        using var stage = new Stage();
        using var folders = new DataFolders(data);
        stage.Set(folders);
        TOSConsentHelper.ConsentToPolicyVersion(-1);
        using var game = new DesktopGame(stage, "");
        game.Start();
        for (var frame = 0; game.Loader is not { IsInGame: true }; frame++)
        {
            Assert.True(frame < 10_000, "The game never gets ready.");
            Thread.Sleep(2);
            stage.Step(0.002);
        }

        act(game.Loader);
    }
}
