using System.Threading;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Server;
using Background = System.Threading.Tasks.Task;

namespace Vantor.Desktop;

/// <summary>
/// The player's game, from the window's opening to its closing. It starts a server of its own, which keeps the player's state in
/// the data folder, or uses another one.
/// </summary>
/// <param name="server">the other server's address; empty for its own</param>
public sealed class DesktopGame(Stage stage, string server) : IDisposable
{
    /// <summary>How long the window waits at most for the last save before it closes.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(5);

    private Background? serverStart;
    private OnlineServices? ownServer;
    private string? address;
    private bool isClosing;

    /// <summary>Whether the bundles come from the server. The game's own server has none but those beside the program.</summary>
    public bool DownloadsAssets { get; init; } = server.Length > 0;

    /// <summary>Whether there is a cheat screen, and the game's own server accepts its cheats.</summary>
    public bool AllowsCheats { get; init; }

    /// <summary>Null before there is a server.</summary>
    public Loader? Loader { get; private set; }

    /// <summary>Why there can't be a game at all. The window closes then.</summary>
    public Exception? Failure { get; private set; }

    public void Start()
    {
        new SceneObject("preferences").Add<PreferenceKeeper>();
        LoadingSceneController.Show(Play, () => address is not null);
        if (server.Length > 0)
        {
            address = server;
            return;
        }

        var folders = stage.Get<DataFolders>();
        var settings = new ServerSettings
        {
            Content = Path.Combine(folders.Package, "content"),
            Players = Path.Combine(folders.Persistent, "players.db"),
            Debug = AllowsCheats,
            Owner = PlayerID.GetPlayerID(),
        };
        serverStart = Background.Run(() => StartServer(settings)); // the window doesn't wait for it
    }

    /// <summary>The server gets what the player has done last, and ends after it.</summary>
    public void Dispose()
    {
        isClosing = true;
        serverStart?.Wait();
        Loader?.Save();
        var giveUp = stage.Clock.SteadyUtcNow + LongestFarewell;
        while (Loader is { IsSaved: false } && stage.Clock.SteadyUtcNow < giveUp)
        {
            Thread.Sleep(1);
            stage.Step(0.001, isShown: false);
        }

        Loader?.End();
        ownServer?.DisposeAsync().AsTask().Wait();
    }

    private void StartServer(ServerSettings settings)
    {
        try
        {
            ownServer = OnlineServices.Start(settings);
            stage.Post(() => address = ownServer.Addresses.Server);
        }
        catch (Exception exception)
        {
            stage.Post(() =>
                GiveUp(new InvalidOperationException($"The game's own server can't start. {exception.Message}", exception))
            );
        }
    }

    private void GiveUp(Exception problem)
    {
        Failure = problem;
        stage.Get<AppState>().Quit();
    }

    private void Play()
    {
        if (isClosing)
            return;

        try
        {
            Loader = Loader.Start(
                new LocalContext(address!)
                {
                    DownloadsAssets = DownloadsAssets,
                    SendsAnalytics = true,
                    AllowsCheats = AllowsCheats,
                }
            );

            // The game's own server knows more: it finds the player's state even if the installation's id is lost.
            Loader.ShowNotice(
                ownServer is { Recovery: not SaveRecovery.None } ? ownServer.Recovery : stage.Get<Installation>().Recovery
            );
        }
        catch (Exception exception) // damaged views, for instance, which would leave the window empty
        {
            GiveUp(exception);
        }
    }
}
