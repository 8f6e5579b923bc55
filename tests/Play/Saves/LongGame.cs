using System.Diagnostics.CodeAnalysis;
using System.Threading;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The game without screens, played for days by the <see cref="SensiblePlayer"/> on the <see cref="PlaySchedule"/>.</summary>
internal sealed class LongGame : IDisposable
{
    private const int FramesOfAnAnswer = 10;
    private const int MostFramesToWait = 10_000;

    private static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan LongestSeason = TimeSpan.FromDays(30);

    private readonly BackendManager backend;
    private readonly Journal? journal;
    private readonly Stage stage;

    /// <param name="backend">The client for the game's server.</param>
    /// <param name="writesJournal">Whether what the player does is written to the console.</param>
    public LongGame(Stage stage, BackendManager backend, bool writesJournal = false)
    {
        this.stage = stage;
        this.backend = backend;
        journal = writesJournal ? new Journal(Player.StartTime) : null;
        Open();
    }

    public Loader Session { get; private set; }

    /// <summary>Only for a game made by <see cref="Start"/>.</summary>
    public PlayServer Server { get; private init; } = null!;

    /// <inheritdoc cref="SensiblePlayer.HoardsCards"/>
    public bool HoardsCards { get; set; }

    /// <summary>Whether the player uses the store. The card store opens with the next season.</summary>
    public bool Shops { get; set; }

    /// <summary>Since the player first opened the game.</summary>
    public TimeSpan Time => stage.Clock.UtcNow - Player.StartTime;

    /// <summary>The first season is 1.</summary>
    public int SeasonNumber => Session.Logic.content!.vantorContentSavedData.totalSeasonsCompleted + 1;

    public double Cash => Session.Services.currencyManager.GetCurrencyAmount(CurrencyIds.Cash);

    public double Income => AutomatedIncome.PerSecond(Session.Episode!.businesses);

    /// <summary>Opens a save on the play's server.</summary>
    /// <param name="hasOwnLuck">
    /// Whether cards follow from <see cref="Player.ServerSeed"/>. Otherwise the recorded player's luck goes on, whatever the seed.
    /// </param>
    public static LongGame Start(Player player, Save save, bool writesJournal = false, bool hasOwnLuck = false)
    {
        player.Load(save);
        player.Connect();
        if (hasOwnLuck)
            player.Server.WithPlayer(one =>
                (one.SeedToken, one.Notes("fact")["crateSeed"]) = (player.ServerSeed, $"{player.ServerSeed}")
            );
        return new LongGame(player.Stage, player.Server.MakeClient(), writesJournal) { Server = player.Server };
    }

    public void PlaySeason()
    {
        PlayUntilFire();
        Burn();
    }

    /// <summary>Comes and goes on the schedule until the season can end. A new season gets five minutes at once.</summary>
    public void PlayUntilFire()
    {
        var began = Time;
        PlayFor(FirstLook);
        while (!Session.Episode!.CanAscend())
        {
            if (Time - began > LongestSeason)
                throw new PlayFailedException(
                    $"The sensible player is stuck in season {SeasonNumber}, at {string.Join(", ", Session.Episode.goals.Select(goal => goal?.goalData))}."
                );

            var (isThere, until) = PlaySchedule.At(Time);
            if (isThere)
                Play(until);
            else
                Pass(until - Time);
        }
    }

    /// <summary>Comes and goes until this <see cref="Time"/>, on a schedule that begins now.</summary>
    /// <param name="afterVisit">Also called after each time away.</param>
    public void PlayOnSchedule(TimeSpan until, Action? afterVisit = null)
    {
        for (var began = Time; Time < until; afterVisit?.Invoke())
        {
            var (isThere, untilChange) = PlaySchedule.At(Time - began);
            var next = began + untilChange < until ? began + untilChange : until;
            if (isThere)
                Play(next);
            else
                LeaveFor(next - Time);
        }
    }

    /// <summary>Ends the season and waits for the next.</summary>
    public void Burn()
    {
        Session.Resolve<PurchaseCardsManager>().Cleanup();
        Session.Episode!.BeginAscend();
        Settle();
        OpenCardStore();
    }

    /// <summary>Plays second by second for this long, or until the season can end.</summary>
    public void PlayFor(TimeSpan time) => Play(Time + time);

    /// <summary>Plays second by second until this <see cref="Time"/>, or until a season of the alley can end.</summary>
    public void Play(TimeSpan until)
    {
        var player = new SensiblePlayer(Session) { HoardsCards = HoardsCards, Shops = Shops };
        while (Time < until && (Session.Logic.IsInEvent() || !Session.Episode!.CanAscend()))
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

    /// <summary>Brings the player something in a message, which comes with the server's next reply and is claimed at once.</summary>
    public void Receive(string currencyId, double amount)
    {
        var before = Session.Services.currencyManager.GetCurrencyAmount(currencyId);
        Server.WithPlayer(player =>
            player.Inbox.Send(MessageQueueType.credit, "A gift", new Dictionary<string, double> { [currencyId] = amount })
        );
        for (var second = 0; Session.Services.currencyManager.GetCurrencyAmount(currencyId) < before + amount; second++)
        {
            Assert.True(second < 60, "The gift doesn't arrive.");
            Session.Save();
            Pass(TimeSpan.FromSeconds(1));
        }
    }

    public void Close()
    {
        stage.Get<AppState>().SetPaused(true);
        Session.Save();
        Settle();
        Session.End();
        stage.Get<AppState>().SetPaused(false);
    }

    [MemberNotNull(nameof(Session))]
    private void Open()
    {
        Session = Loader.StartUnseen(new LocalContext(backend));
        Settle();
        OpenCardStore();
        journal?.Follow(Session);
    }

    public void Dispose() => Session.End();

    /// <summary>Lets time go by while the schemes work.</summary>
    public void Pass(TimeSpan time)
    {
        stage.Step(time.TotalSeconds);
        Settle();
    }

    /// <summary>As the screens would.</summary>
    private void OpenCardStore()
    {
        var game = Session.Services;
        if (Shops)
            Session
                .Resolve<PurchaseCardsManager>()
                .Load(game.actionManager, game.currencyManager, game.timerService, game.backendManager, store =>
                    store.HandleSeasonLoaded(Session.Logic.content!)
                );
    }

    /// <summary>No time passes while the server answers or a season loads.</summary>
    private void Settle()
    {
        for (var frame = 0; backend.OpenCalls > 0 || Session.Episode is null; frame++)
        {
            if (frame == MostFramesToWait || Session.HasEnded)
                throw new PlayFailedException("The game never gets ready.");
            if (frame > FramesOfAnAnswer)
                Thread.Sleep(1); // a server in another thread or process needs real time
            stage.Step(0);
        }
    }
}
