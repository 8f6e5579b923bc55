using System.Numerics;
using System.Threading;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Plays the game as a person does: clicks what is on the screen, types, waits and looks. The play fails when something
/// doesn't happen within <see cref="Patience"/>, and when the game logs an error.
/// </summary>
public sealed partial class Player : IDisposable
{
    /// <summary>The date at which every play and the first save begin.</summary>
    public static readonly DateTime StartTime = new(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>A maximised one, in which schemes stand beside the game.</summary>
    public static readonly Vector2 WideWindow = new(1920, 1080);

    public static readonly Vector2 UsualWindow = new(720, 1280);

    private const int KeptLogEntries = 40;

    private readonly string play;
    private readonly IPlayWindow window;
    private readonly string? shots;
    private readonly Faults faults = new();
    private readonly PriceCheck prices;
    private readonly Queue<string> log = [];
    private int shotNumber;
    private int framesShown;
    private double secondsShown;
    private DateTime stageBegan = StartTime;
    private TimeSpan earlierStages;

    /// <param name="window">Null plays without a window, as fast as possible.</param>
    /// <param name="shots">The folder for the play's screenshots; null takes none.</param>
    public Player(string play, IPlayWindow? window = null, string? shots = null)
    {
        this.play = play;
        this.window = window ?? new NoWindow();
        this.shots = shots;
        prices = new PriceCheck(faults);
        Stage = MakeStage(StartTime);
    }

    /// <summary>The stage of the running program. Each start of the game has a new one.</summary>
    public Stage Stage { get; private set; }

    /// <summary>The number of rounds for plays that find faults by repetition; <c>--times</c> sets it.</summary>
    public int Times { get; set; } = 4;

    /// <summary>Decides what the server rolls, from the next save that is loaded on.</summary>
    public int ServerSeed { get; set; } = 1;

    /// <summary>The folder of the content files that the server delivers, from the next save that is loaded on; null for the program's.</summary>
    public string? Content { get; set; }

    /// <summary>The first seed for plays that throw dice; <c>--seed</c> sets it.</summary>
    public int Seed { get; set; }

    /// <summary>In pixels. <see cref="Resize"/> changes it later.</summary>
    public Vector2 WindowSize
    {
        get => Screen.WindowSize;
        init => Screen.Resize((int)value.X, (int)value.Y);
    }

    /// <summary>How many seconds of game time the player waits for something before the play fails.</summary>
    public float Patience { get; set; } = 5;

    /// <summary>Fails a play that goes round in circles, which would otherwise hold up all tests for ever.</summary>
    internal CancellationToken Deadline { get; init; }

    /// <summary>Since the play began, whatever the device's clock shows.</summary>
    private TimeSpan TimePassed => earlierStages + (Stage.Clock.SteadyUtcNow - stageBegan);

    private Input Input => Stage.Front.Get<Input>();

    private Screen Screen => Stage.Front.Get<Screen>();

    /// <exception cref="PlayFailedException">With the end of the log, the cause, its file and line, and the path of a screenshot.</exception>
    public void Run(Action<Player> steps)
    {
        try
        {
            steps(this);
            Wait(0.1f); // the last step may still cause an error
            FinishGame();
        }
        catch (Exception exception) when (exception is not WindowClosedException)
        {
            var picture = Capture(Path.Combine(shots ?? Path.Combine(AppContext.BaseDirectory, "failed"), $"{play}-failed.png"));
            throw new PlayFailedException(
                string.Join(
                    Environment.NewLine,
                    [.. log, $"{play}: {Faults.Describe(exception)}", $"What the player saw: {picture}"]
                )
            );
        }
    }

    /// <summary>Shows every frame for some seconds.</summary>
    public void Wait(float seconds)
    {
        for (var end = secondsShown + seconds; secondsShown < end; )
            Frame();
    }

    /// <param name="what">Completes the failure message "After 5 s there is still no …".</param>
    public void WaitUntil(Func<bool> holds, string what)
    {
        if (!TryWaitUntil(holds))
            throw new PlayFailedException($"After {Patience} s there is still no {what}.");
    }

    /// <summary>Lets minutes or hours pass with the window open, in long frames that aren't drawn.</summary>
    public void LetPass(TimeSpan time, int mostSteps = 2000)
    {
        const double ShortestStep = 0.25;
        var step = Math.Max(ShortestStep, time.TotalSeconds / mostSteps);
        for (var left = time.TotalSeconds; left > 0; left -= step)
            Stage.Front.Step(Math.Min(left, step), isShown: false);
        faults.ThrowIfAny();
    }

    /// <summary>Minimises the window and restores it after this time. Meanwhile the game is paused and gets no frames.</summary>
    public void Minimise(TimeSpan time)
    {
        Stage.Get<AppState>().SetPaused(true);
        Stage.Clock.Skip(time);
        Stage.Get<Notifications>().ShowDue(Stage);
        Frame(); // the window ends the pause
    }

    /// <summary>Gives the window another size, in pixels. It starts at 720 by 1280.</summary>
    public void Resize(int width, int height)
    {
        Stage.Get<Screen>().Resize(width, height);
        if (Stage.Front != Stage)
            Screen.Resize(width, height);
        Frame();
    }

    /// <summary>From now on, logged errors that contain this text don't fail the play.</summary>
    public void ExpectError(string text) => faults.Expect(text);

    /// <summary>Takes a screenshot, if the play was started with <c>--shots</c>.</summary>
    public void Shot(string name)
    {
        if (shots is not null)
            Capture(Path.Combine(shots, $"{play}-{++shotNumber:00}-{name}.png"));
    }

    public void Dispose()
    {
        transport?.IsConnected = false;
        Stage.Dispose();
        RemoveServerAndDevices();
        window.Dispose();
    }

    /// <summary>Replaces the stage with an empty one that has the same window size.</summary>
    /// <param name="time">The date on its clock; null goes on with the old stage's.</param>
    internal Stage NewStage(DateTime? time = null)
    {
        var size = Screen.WindowSize;
        time ??= Stage.Clock.UtcNow;
        (earlierStages, stageBegan) = (TimePassed, time.Value);
        Stage.Dispose();
        Stage = MakeStage(time.Value);
        Screen.Resize((int)size.X, (int)size.Y);
        return Stage;
    }

    /// <returns>The path.</returns>
    internal string Capture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var picture = Screen.CaptureWindow();
        File.WriteAllBytes(path, picture.ToPng());
        return path;
    }

    private Stage MakeStage(DateTime time)
    {
        var stage = new Stage(time);
        stage.Logged += faults.AddIfError;
        stage.Logged += KeepLog;
        return stage;
    }

    private void KeepLog(LogEntry entry)
    {
        log.Enqueue($"{entry.Level}: {entry.Text}");
        if (log.Count > KeptLogEntries)
            log.Dequeue();
    }

    private void Frame()
    {
        if (Deadline.IsCancellationRequested)
            throw new PlayFailedException("The play doesn't end.");

        SkipStory();
        prices.BeginFrame();
        window.RunFrame(Stage);
        if (Stage.Front != Stage)
            Stage.Clock.Skip(TimeSpan.FromSeconds(Stage.Front.Clock.UnscaledDelta)); // the world goes on behind a commercial
        secondsShown += Stage.Front.Clock.UnscaledDelta;
        LookForStandIns();
        prices.EndFrame(IsInGame && Game.HasScreens ? Services : null, Stage.Front, secondsShown);
        faults.ThrowIfAny();
        CloseOffer();
    }

    /// <summary>Only while the game runs: a view that is shown by itself still has the samples of its file.</summary>
    private void LookForStandIns()
    {
        const int FramesBetweenLooks = 20;
        if (++framesShown % FramesBetweenLooks == 0 && program is not null)
            StandInCheck.FindOn(Stage.Front).ForEach(faults.Add);
    }

    private bool TryWaitUntil(Func<bool> holds)
    {
        for (var end = secondsShown + Patience; secondsShown < end; Frame())
        {
            if (holds())
                return true;
        }

        return holds();
    }
}
