namespace Vantor.Play;

/// <summary>When the sensible player reached the marks of one season, counted from its start.</summary>
internal sealed class SeasonPace
{
    private static readonly int[] Crowds = [50, 100, 200];

    private readonly TimeSpan?[] crowdTimes = new TimeSpan?[Crowds.Length];
    private TimeSpan? firstPurchase;
    private TimeSpan? firstAutopilot;
    private TimeSpan? lastScheme;
    private TimeSpan lastProgress;
    private TimeSpan longestWait;

    public int Number { get; private init; }

    public TimeSpan End { get; private set; }

    /// <summary>Plays the running season to its end.</summary>
    public static SeasonPace Measure(LongGame game)
    {
        var (pace, began, season) = (new SeasonPace { Number = game.SeasonNumber }, game.Time, game.Session.Episode!);
        var actions = game.Session.Services.actionManager;
        actions.onActionRun += Note;
        game.PlayUntilFire();
        actions.onActionRun -= Note;
        pace.End = game.Time - began;
        game.Burn();
        return pace;

        void Note(IAction action) => pace.Note(action, season, game.Time - began);
    }

    /// <summary>A row for the table of design.md: the medians of these runs of one season, and the range of its end.</summary>
    public static string Summarise(SeasonPace[] runs)
    {
        var crowds = Enumerable.Range(0, Crowds.Length).Select(crowd => Median(run => run.crowdTimes[crowd]));
        return string.Join(
            " | ",
            runs[0].Number,
            Median(run => run.firstPurchase),
            Median(run => run.firstAutopilot),
            string.Join(" / ", crowds),
            Median(run => run.lastScheme),
            $"{Median(run => run.End)} ({runs.Min(run => run.End).TotalDays:0.0} to {runs.Max(run => run.End).TotalDays:0.0})",
            Median(run => run.longestWait)
        );

        string Median(Func<SeasonPace, TimeSpan?> mark) =>
            Write(runs.Select(mark).OrderBy(time => time ?? TimeSpan.MaxValue).ElementAt(runs.Length / 2));
    }

    private static string Write(TimeSpan? time) =>
        time switch
        {
            null => "not reached",
            { TotalHours: < 1 } soon => $"{soon:m\\:ss}",
            { TotalDays: < 1 } today => $"{today.TotalHours:0.0} h",
            { } later => $"{later.TotalDays:0.0} d",
        };

    private void Note(IAction action, Episode season, TimeSpan time)
    {
        if (action is BuyBusinessAction or VantorIncrementBusinessProgressionAction)
            firstPurchase ??= time;
        if (action is AutomateBusinessAction)
            firstAutopilot ??= time;
        if (action is BuyBusinessAction && season.businesses.All(scheme => scheme.businessSavedData.isPurchased))
            lastScheme = time;
        if (action is BuyBusinessAction or VantorClaimGoalAction or VantorClaimBreakpointAction)
            (longestWait, lastProgress) = (time - lastProgress > longestWait ? time - lastProgress : longestWait, time);

        var customers = season.businesses[0].businessSavedData.progression;
        for (var crowd = 0; crowd < Crowds.Length && customers >= Crowds[crowd]; crowd++)
            crowdTimes[crowd] ??= time;
    }
}
