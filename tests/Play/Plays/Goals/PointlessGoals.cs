namespace Vantor.Play;

/// <summary>The goals of one season that meant nothing when they appeared, because they were done already, or that took too long.</summary>
internal sealed class PointlessGoals
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>The player may be away for a while when a goal gets done.</summary>
    private static readonly TimeSpan TooLong = Day + TimeSpan.FromHours(6);

    private readonly Dictionary<int, (string Name, TimeSpan Since)> running = [];
    private readonly List<string> names = [];
    private Episode? watched;

    public IReadOnlyList<string> Names => names;

    /// <summary>To be called again whenever the game may have started anew.</summary>
    public void Watch(LongGame game)
    {
        var (season, records) = (game.Session.Episode!, game.Session.Services.dataManager);
        if (season == watched)
            return;

        watched = season;
        season.onCreateGoal += (goal, slot) =>
        {
            if (running.Remove(slot, out var last) && game.Time - last.Since > TooLong)
                names.Add($"{last.Name} (took more than a day)");
            if (goal is null)
                return;

            var name = records.GetData<IVantorStaticData>(goal.goalData.id).dataName;
            running[slot] = (name, game.Time);
            if (goal.canClaim)
                names.Add($"{name} (done when it appeared)");
            else if (IsFarAway(goal, game.Income))
                names.Add($"{name} (more than a day's income)");
        };
    }

    private static bool IsFarAway(IGoal goal, double income) =>
        goal.goalData
            is CollectCurrencyGoalData { currencyId: CurrencyIds.Cash }
                or SpendCurrencyGoalData { currencyId: CurrencyIds.Cash }
        && income > 0
        && goal.targetProgression > income * Day.TotalSeconds;
}
