using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>A game without a screen that lasts for days: it is opened and closed, and its player comes and goes.</summary>
internal sealed class LongGame : IDisposable
{
    private const int MostFramesToWait = 1000;

    private static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(5);

    private readonly BackendManager backend;
    private readonly Journal journal;
    private readonly Stage stage;
    private readonly DateTime start;

    public LongGame(Stage stage)
    {
        this.stage = stage;
        start = stage.Clock.UtcNow;
        journal = new Journal(start);
        backend = InProcessLine.Connect(stage, new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), new Random(1)));
        Session = Open();
    }

    public GameSession Session { get; private set; }

    /// <summary>Since the player first opened the game.</summary>
    public TimeSpan Time => stage.Clock.UtcNow - start;

    public double Cash => Session.Services.currencyManager.GetCurrencyAmount("Currency1");

    public double Income => Session.Episode!.businesses.Where(scheme => scheme.businessSavedData.isAutomated).Sum(scheme => scheme.payoutCurrencyPerSecond);

    /// <summary>Plays until the season can end, with a life beside the game, and ends it.</summary>
    public void PlaySeason()
    {
        var began = Time;
        while (!Session.Episode!.CanAscend())
        {
            var (isThere, until) = Visits.At(Time);
            if (Time < began + FirstLook) (isThere, until) = (true, began + FirstLook); // a new season is worth five minutes

            if (isThere) Play(until);
            else Pass(until - Time);
        }

        Session.Episode.BeginAscend();
        Settle();
    }

    /// <summary>Plays second by second, until then or until the season can end.</summary>
    public void Play(TimeSpan until)
    {
        var player = new SensiblePlayer(Session);
        while (Time < until && !Session.Episode!.CanAscend())
        {
            Pass(TimeSpan.FromSeconds(1));
            player.Act(isLeaving: until - Time < TimeSpan.FromSeconds(2));
            Settle();
        }
    }

    /// <summary>Closes the game and opens it again later.</summary>
    public void LeaveFor(TimeSpan time)
    {
        stage.Get<AppState>().SetPaused(true);
        Settle();
        Session.End();
        stage.Step(time.TotalSeconds);
        stage.Get<AppState>().SetPaused(false);
        Session = Open();
    }

    public void Note(string what) => journal.Write(Session, what);

    public void Dispose() => Session.End();

    private GameSession Open()
    {
        var session = new GameSession(backend);
        Session = session;
        session.Start();
        Settle();
        journal.Follow(session);
        return session;
    }

    private void Pass(TimeSpan time)
    {
        stage.Step(time.TotalSeconds);
        Settle();
    }

    /// <summary>No time passes while the server answers or a season loads.</summary>
    private void Settle()
    {
        for (var frame = 0; backend.OpenCalls > 0 || Session.Episode is null; frame++)
        {
            if (frame == MostFramesToWait) throw new PlayFailedException("The game never gets ready.");
            stage.Step(0);
        }
    }
}
