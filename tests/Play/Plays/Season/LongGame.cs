using System.Threading;
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>A game without a screen that lasts for days: it is opened and closed, and its player comes and goes.</summary>
internal sealed class LongGame : IDisposable
{
    private const int FramesOfAnAnswer = 10;
    private const int MostFramesToWait = 10_000;

    private static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(5);

    private readonly BackendManager backend;
    private readonly Journal journal;
    private readonly Stage stage;
    private readonly DateTime start;

    /// <param name="backend">the way to the game's server; null for one that forgets the player in the end</param>
    public LongGame(Stage stage, BackendManager? backend = null)
    {
        this.stage = stage;
        start = stage.Clock.UtcNow;
        journal = new Journal(start);
        this.backend = backend
            ?? InProcessTransport.Connect(
                stage,
                new GameServer(Path.Combine(stage.Get<DataFolders>().Package, "content"), new Random(1))
            );
        Session = Open();
    }

    public Loader Session { get; private set; }

    /// <summary>Since the player first opened the game.</summary>
    public TimeSpan Time => stage.Clock.UtcNow - start;

    public double Cash => Session.Services.currencyManager.GetCurrencyAmount("Currency3");

    public double Income =>
        Session
            .Episode!.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
            .Sum(scheme => scheme.payoutCurrencyPerSecond);

    /// <summary>Plays until the season can end, with a life beside the game, and ends it.</summary>
    public void PlaySeason()
    {
        var began = Time;
        while (!Session.Episode!.CanAscend())
        {
            var (isThere, until) = PlaySchedule.At(Time);
            if (Time < began + FirstLook)
                (isThere, until) = (true, began + FirstLook); // a new season is worth five minutes

            if (isThere)
                Play(until);
            else
                Pass(until - Time);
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
        Close();
        stage.Step(time.TotalSeconds);
        Open();
    }

    public void Close()
    {
        stage.Get<AppState>().SetPaused(true);
        Session.Save();
        Settle();
        Session.End();
        stage.Get<AppState>().SetPaused(false);
    }

    public Loader Open()
    {
        Session = Loader.StartUnseen(new LocalContext(backend));
        Settle();
        journal.Follow(Session);
        return Session;
    }

    public void Note(string what) => journal.Write(Session, what);

    public void Dispose() => Session.End();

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
            if (frame == MostFramesToWait || Session.HasEnded)
                throw new PlayFailedException("The game never gets ready.");
            if (frame > FramesOfAnAnswer)
                Thread.Sleep(1); // it comes over a network
            stage.Step(0);
        }
    }
}
