namespace Vantor;

public sealed class HitBreakpointsGoal(
    ISeason season,
    HitBreakpointsGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<HitBreakpointsGoalData>(season, data, savedData, difficultyManager)
{
    /// <summary>A season can't ask for more breakpoints than it has left.</summary>
    private readonly int remainingBreakpoints = season.businesses.Sum(scheme =>
        scheme.breakpointSequence.breakpoints.Length - scheme.businessSavedData.breakpointLevel
    );

    protected override void Watch()
    {
        void Handle(IBusiness reached) => Count(1);
        foreach (var scheme in Season.businesses)
            Watch(() => scheme.onBreakpointLevel += Handle, () => scheme.onBreakpointLevel -= Handle);
    }

    protected override double GetTarget() => Math.Min(base.GetTarget(), remainingBreakpoints);
}
