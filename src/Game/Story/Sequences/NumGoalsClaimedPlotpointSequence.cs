namespace Vantor;

public sealed class NumGoalsClaimedPlotpointSequence(NumGoalsClaimedPlotpointSequenceData record)
    : PostRewardPlotpointSequence(record)
{
    /// <summary>Whether claiming this goal would reach the number.</summary>
    public bool IsForGoal(IGoal? goal, ISeason season) =>
        goal is not null && record.numGoals == season.seasonSavedData.GetNumberOfCompletedGoals() + 1;

    protected override void Watch(ISeason season) => lifetime.Follow(season, nameof(season.onClaimGoal), () =>
        {
            if (season.seasonSavedData.GetNumberOfCompletedGoals() == record.numGoals)
                Trigger();
        });
}
