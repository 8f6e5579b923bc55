namespace Vantor.Play;

/// <summary>The goals that were done when they appeared, and so asked for nothing.</summary>
internal sealed class PointlessGoals
{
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
            if (goal is { canClaim: true })
                names.Add(records.GetData<IVantorStaticData>(goal.goalData.id).dataName);
        };
    }
}
