namespace Vantor.Play;

/// <summary>The goals that meant nothing when they appeared: done already, or a sum that a week's income doesn't reach.</summary>
internal sealed class PointlessGoals
{
    private static readonly TimeSpan TooLong = TimeSpan.FromDays(7);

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
        season.onCreateGoal += (goal, _) =>
        {
            if (goal is { canClaim: true } || (goal is not null && IsFarAway(goal, game.Income)))
                names.Add(records.GetData<IVantorStaticData>(goal.goalData.id).dataName);
        };
    }

    private static bool IsFarAway(IGoal goal, double income) =>
        goal.goalData
            is CollectCurrencyGoalData { currencyId: CurrencyIds.Cash }
                or SpendCurrencyGoalData { currencyId: CurrencyIds.Cash }
        && income > 0
        && goal.targetProgression > income * TooLong.TotalSeconds;
}
