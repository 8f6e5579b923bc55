using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>
/// An honest game to which everything happens that can: a bad connection, a clock that is set, sleep, restarts and kills.
/// Time goes on while calls are under way. It fails at the server's first correction or refusal.
/// </summary>
internal sealed class RoughGame : IDisposable
{
    private const int LongestWaitSeconds = 300;

    private readonly Stage stage;
    private readonly Random random;
    private readonly Roughness roughness;
    private readonly GameServer server;
    private readonly BackendManager client;
    private readonly UnreliableTransport connection;
    private readonly VideoFan videoFan;
    private readonly List<string> diary = [];
    private readonly Faults faults = new();
    private Loader game = null!;
    private TimeSpan slept;
    private bool isCovered;

    /// <param name="hasOwnServer">The game's own server reads the device's clock; another one keeps the true time.</param>
    public RoughGame(Stage stage, int seed, bool hasOwnServer, Roughness roughness)
    {
        (this.stage, this.roughness, random) = (stage, roughness, new Random(seed));
        videoFan = new VideoFan(random);
        server = new GameServer(new ServerSettings(), new Random(seed));
        client = InProcessTransport.Connect(stage, server);
        var direct = new InProcessTransport(server, BackendSecrets.Read())
        {
            Clock = () => hasOwnServer ? stage.Clock.UtcNow : TrueTime,
        };
        connection = new UnreliableTransport(direct, stage, random, new ReplyCheck(faults), roughness.TroubledShare);
        stage.Set<HttpTransport>(connection);
        diary.Add($"seed {seed}, {(hasOwnServer ? "own" : "remote")} server");
        Open();
    }

    public string Summary =>
        $"{diary[0]}: {diary.Count - 1} mishaps, {connection.Troubles} lost or late messages, {videoFan.Summary}";

    /// <summary>What led up to a failure.</summary>
    public string LastMishaps =>
        $"At {TrueTime:HH:mm:ss}, with {diary[0]}, after: {string.Join("; ", diary.Skip(1).TakeLast(3))}";

    private DateTime TrueTime => stage.Clock.SteadyUtcNow + slept;

    private int SeasonsCompleted => game.Logic.content!.vantorContentSavedData.totalSeasonsCompleted;

    public void Play(int seasons)
    {
        while (SeasonsCompleted < seasons)
        {
            if (!isCovered)
                Act();
            Step();
            if (random.Next(roughness.SecondsBetweenMishaps) == 0)
                MeetWithMishap();
            WaitUntil(() => game.Episode is not null);
        }
    }

    public void CompareWithServer()
    {
        do
        {
            WaitUntil(() => game.Episode is not null);
            Save();
        } while (game.Episode is null); // after a changed clock the game loads once more

        var state = SavedStates.Of(game);
        server.WithPlayerOf(PlayerID.GetPlayerID(), player =>
            SavedStates.RequireSame(
                state,
                player.State.Tell(player.ContentId!).ToDictionary(entry => entry.Key, entry => entry.Value!.ToString()),
                "In the end the server"
            )
        );
    }

    public void Dispose() => game.End();

    private void Act()
    {
        if (game.Episode!.CanAscend())
        {
            game.Episode.BeginAscend();
            return;
        }

        if (!videoFan.IsAtWelcome)
            new SensiblePlayer(game).Act(isLeaving: false);
        videoFan.Watch();
    }

    private void MeetWithMishap()
    {
        var seconds = Math.Pow(roughness.LongestMishap.TotalSeconds, random.NextDouble()); // seconds as often as hours
        var time = TimeSpan.FromSeconds(Math.Round(seconds));
        var mishap = roughness.Mishaps[random.Next(roughness.Mishaps.Length)];
        diary.Add($"{TrueTime:HH:mm:ss} {mishap} {time}");
        Action happen = mishap switch
        {
            Mishap.ClockSetForward => () => stage.Clock.MoveDeviceTime(time),
            Mishap.ClockSetBack => () => stage.Clock.MoveDeviceTime(-time),
            Mishap.Asleep => () => Sleep(time),
            Mishap.Minimised => () => Minimise(() => stage.Clock.Skip(time)),
            Mishap.MinimisedAndAsleep => () => Minimise(() => Sleep(time)),
            _ => () => Restart(time, saves: mishap is Mishap.Closed),
        };
        happen();
    }

    private void Sleep(TimeSpan time)
    {
        stage.Clock.MoveDeviceTime(time);
        slept += time;
    }

    private void Minimise(Action meanwhile)
    {
        stage.Get<AppState>().SetPaused(true);
        meanwhile();
        stage.Get<AppState>().SetPaused(false);
    }

    private void Restart(TimeSpan pause, bool saves)
    {
        if (saves)
            Save();
        game.End();
        stage.Clock.Skip(pause);
        Open();
    }

    private void Open()
    {
        connection.DropAll();
        game = videoFan.Game = Loader.StartUnseen(new LocalContext(client), videoFan);
        game.onGameCreated += logic =>
        {
            logic.onHardReset = game.HardReset; // after a changed clock, as the game with screens does
            isCovered = false;
            logic.onShowTitle += () => isCovered = true; // after a while in the background, until the game knows the time
            logic.onHideTitle += () => isCovered = false;
        };
        WaitUntil(() => game.Episode is not null);
    }

    /// <summary>The schemes stand still meanwhile, or there would always be something left to save.</summary>
    private void Save()
    {
        game.Services.actionManager.StopAcceptingActions();
        game.Save();
        WaitUntil(() => game.IsSaved);
    }

    private void WaitUntil(Func<bool> holds)
    {
        for (var seconds = 0; !holds(); seconds++)
        {
            if (seconds == LongestWaitSeconds)
                throw new PlayFailedException("The game waits for ever.");
            Step();
        }
    }

    private void Step()
    {
        foreach (var seconds in new[] { 0.02, 0.02, 0.96 }) // a reply without trouble is a prompt one
            stage.Step(seconds, isShown: false);

        faults.ThrowIfAny();
        if (game.HasEnded)
            throw new PlayFailedException("The game has ended by an error.");
    }
}
