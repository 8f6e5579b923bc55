namespace Vantor.Play;

/// <summary>When something new came in one season, counted from its start, and how long the player could buy nothing.</summary>
internal sealed class UnhurriedPace
{
    private const int FirstCustomers = 10;

    /// <summary>The terms, the title and the opening aren't waiting.</summary>
    private static readonly TimeSpan Opening = TimeSpan.FromMinutes(1);

    private readonly LongGame game;
    private readonly Loader session;
    private readonly Episode season;
    private readonly TimeSpan began;
    private readonly HashSet<string> noticed = [];
    private readonly List<(TimeSpan Time, string What)> news = [];
    private (TimeSpan Time, TimeSpan Reading) lastChance;
    private TimeSpan? opened;

    public UnhurriedPace(LongGame game)
    {
        (this.game, session, season, began) = (game, game.Session, game.Session.Episode!, game.Time);
        session.Services.actionManager.onActionRun += Note;
        session.Services.currencyManager.onCurrencyUnlocked += card => Add($"card {Name(card.upgradeableId)}");
    }

    /// <summary>Since the season began.</summary>
    public TimeSpan Time => game.Time - began;

    /// <summary>What dialogs and the story have taken so far.</summary>
    public TimeSpan Reading { get; set; }

    /// <summary>The longest time in which nothing could be bought, without reading.</summary>
    public (TimeSpan Start, TimeSpan Length) LongestWait { get; private set; }

    /// <summary>From the opening of the first scheme to its tenth customer.</summary>
    public TimeSpan? TimeForFirstCustomers { get; private set; }

    /// <summary>How many different things the fire has paid.</summary>
    public int Loot { get; private set; }

    public IReadOnlyList<(TimeSpan Time, string What)> News => news;

    /// <summary>The longest time without a new scheme, bonus, card, crate, finished goal or payable upgrade.</summary>
    public (TimeSpan Start, TimeSpan Length) LongestLull => LongestWithout("autopilot");

    /// <summary>The same, where a bonus for customers is nothing new any more unless it pays a crate.</summary>
    public (TimeSpan Start, TimeSpan Length) LongestRoutine => LongestWithout("autopilot", "bonus");

    private (TimeSpan Start, TimeSpan Length) LongestWithout(params string[] routine)
    {
        var times = news.Where(one => !routine.Any(one.What.StartsWith)).Select(one => one.Time).ToArray();
        return times
            .Zip(times.Skip(1), (time, next) => (Start: time, Length: next - time))
            .Where(lull => lull.Start > Opening)
            .MaxBy(lull => lull.Length);
    }

    /// <summary>When things whose names begin so have come.</summary>
    public TimeSpan[] TimesOf(string what) => [.. news.Where(one => one.What.StartsWith(what)).Select(one => one.Time)];

    /// <summary>Called before and after each thing that the player does.</summary>
    public void Look(bool canBuy)
    {
        if (canBuy)
        {
            var wait = Time - lastChance.Time - (Reading - lastChance.Reading);
            if (wait > LongestWait.Length && lastChance.Time > Opening)
                LongestWait = (lastChance.Time, wait);
            lastChance = (Time, Reading);
        }

        foreach (var goal in season.goals)
            if (goal is { canClaim: true } && noticed.Add(goal.goalData.id))
                Add($"goal {Name(goal.goalData.id)}");

        foreach (var card in session.Services.currencyManager.GetAllVantorCurrencies())
            if (
                card.isUnlocked
                && !card.isMaxLevel
                && card.CanUpgrade()
                && noticed.Add($"{card.upgradeableId} {card.currentLevel}")
            )
                Add($"upgrade {Name(card.upgradeableId)}");
    }

    public void Note(IPlotpointSequenceData scene) => Add($"scene {scene.id}");

    private void Note(IAction action)
    {
        if (action is VantorAscendAction fire)
            Loot = fire.rewards.Count;
        if (session.Episode != season || season.businesses is not [var first, ..])
            return;

        if (first.businessSavedData.isPurchased)
            opened ??= Time;
        if (first.businessSavedData.progression >= FirstCustomers)
            TimeForFirstCustomers ??= Time - opened;

        var what = action switch
        {
            BuyBusinessAction buy => $"scheme {Name(buy.businessId)}",
            AutomateBusinessAction buy => $"autopilot {Name(buy.businessId)}",
            VantorClaimBreakpointAction reached => $"{WhatPays(reached)} {reached.breakpointLevel} of {Name(reached.businessId)}",
            VantorClaimGoalAction goal when PaysCrate(goal.goalId) => $"crate of {Name(goal.goalId)}",
            _ => null,
        };
        if (what is not null)
            Add(what);
    }

    private static string WhatPays(VantorClaimBreakpointAction reached) =>
        reached.GetGachaData() is null ? "bonus" : "crate of bonus";

    private bool PaysCrate(string goalId) =>
        session.Services.rewardManager.GetReward(session.Services.dataManager.GetData<IGoalData>(goalId).rewardId)
        is VantorGachaReward;

    private void Add(string what) => news.Add((Time, what));

    private string Name(string id) => session.Services.dataManager.GetData<IVantorStaticData>(id).dataName;
}
