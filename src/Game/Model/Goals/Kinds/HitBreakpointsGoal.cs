namespace Vantor;

public sealed class HitBreakpointsGoal(
    ISeason season,
    HitBreakpointsGoalData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<HitBreakpointsGoalData>(season, data, savedData, difficultyManager)
{
    /// <summary>A season can't ask for more breakpoints than it had left when the goal started.</summary>
    private readonly double mostBreakpoints =
        savedData.progression
        + season.businesses.Sum(scheme =>
            scheme.breakpointSequence.breakpoints.Length - scheme.businessSavedData.breakpointLevel
        );

    protected override void Watch()
    {
        void Handle(IBusiness reached) => Count(1);
        foreach (var scheme in Season.businesses)
            Watch(() => scheme.onBreakpointLevel += Handle, () => scheme.onBreakpointLevel -= Handle);
    }

    protected override double GetTarget() => Math.Min(base.GetTarget(), mostBreakpoints);
}

/// <summary>Reach a number of breakpoints.</summary>
public class HitBreakpointsGoalData : GoalData
{
    public HitBreakpointsGoalData() { }

    public HitBreakpointsGoalData(string id, string rewardId, int targetAmount, float[] difficultyIncrement)
        : base(id, rewardId, AtLeastOne(targetAmount, "Invalid target amount for HitBreakpointsGoal."), difficultyIncrement) { }

    public HitBreakpointsGoalData(HitBreakpointsGoalData other)
        : base(other) { }

    public static HitBreakpointsGoalData Create() => new();

    public override IGoal CreateGoal(
        ISeason season,
        GoalSequenceSavedData goalSequenceSavedData,
        IDifficultyManager difficultyManager
    ) => new HitBreakpointsGoal(season, this, goalSequenceSavedData, difficultyManager);
}

/// <summary>A <see cref="HitBreakpointsGoalData"/> with its row name in the content sheets.</summary>
[DataProviderGenerator("HitBreakpointsGoal", automap: true, bufferOverride: typeof(HitBreakpointsGoalDataBuffer))]
public sealed class VantorHitBreakpointsGoalData : HitBreakpointsGoalData, IVantorStaticData
{
    public VantorHitBreakpointsGoalData() { }

    public VantorHitBreakpointsGoalData(
        string id,
        string dataName,
        string rewardId,
        int targetAmount,
        float[] difficultyIncrement
    )
        : base(id, rewardId, targetAmount, difficultyIncrement)
    {
        this.dataName = dataName;
    }

    public VantorHitBreakpointsGoalData(VantorHitBreakpointsGoalData other)
        : base(other)
    {
        dataName = other.dataName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public static new VantorHitBreakpointsGoalData Create() => new();
}
