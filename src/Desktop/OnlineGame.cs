using System.Diagnostics;
using System.Threading;
using Tessaro.Core;
using Tessaro.Engine;
using Vantor.Server;
using Background = System.Threading.Tasks.Task;

namespace Vantor.Desktop;

/// <summary>
/// The player's game, from the window's opening to its closing. It plays with a server of its own, which keeps the player
/// in his data folder, or with another one.
/// </summary>
/// <param name="server">the other server's address; empty for its own</param>
/// <param name="open">starts a game with its screens, which ask for the next one when it can't go on</param>
public sealed class OnlineGame(Stage stage, string server, Func<BackendManager, Action, GameSession> open) : IDisposable
{
    /// <summary>Nobody waits longer for a window to close.</summary>
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(5);

    private readonly BackendSecrets secrets = BackendSecrets.Read();
    private Background? serverStart;
    private OnlineServices? ownServer;
    private BackendManager? client;
    private bool isClosing;

    /// <summary>None before there is a server.</summary>
    public GameSession? Session { get; private set; }

    /// <summary>Why there can't be a game at all. The window closes then.</summary>
    public Exception? Failure { get; private set; }

    public void Start()
    {
        if (server.Length > 0)
        {
            Connect(new ServiceAddresses(server));
            return;
        }

        var folders = stage.Get<DataFolders>();
        var settings = new ServerSettings
        {
            Content = Path.Combine(folders.Package, "content"),
            Players = Path.Combine(folders.Persistent, "players.db"),
        };
        serverStart = Background.Run(() => StartServer(settings)); // the window doesn't wait for it
    }

    /// <summary>The server gets what the player has done last, and ends after it.</summary>
    public void Dispose()
    {
        isClosing = true;
        serverStart?.Wait();
        Session?.Save();
        for (
            var start = Stopwatch.GetTimestamp();
            Session is { IsSaved: false } && Stopwatch.GetElapsedTime(start) < LongestFarewell;

        )
        {
            Thread.Sleep(1);
            stage.Step(0.001, isShown: false);
        }

        Session?.End();
        ownServer?.DisposeAsync().AsTask().Wait();
    }

    private void StartServer(ServerSettings settings)
    {
        try
        {
            ownServer = OnlineServices.Start(settings);
            stage.Post(() => Connect(ownServer.Addresses));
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

    private void Connect(ServiceAddresses addresses)
    {
        ConnectionTester.endpoints = addresses.Probes;
        GameAnalytics.Start(addresses, secrets);
        client = new BackendConfiguration().Connect(new EnvironmentConfiguration(addresses.Server, secrets));
        if (ownServer is null)
            DeliveredAssets.Fetch(stage, client, Play);
        else
            Play();
    }

    private void Play()
    {
        if (isClosing)
            return;

        try
        {
            Session = open(client!, Play);
        }
        catch (Exception exception) // damaged views, for instance: nobody wants to look at an empty window
        {
            GiveUp(exception);
        }
    }
}
