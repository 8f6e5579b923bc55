using Tessaro.Core;

namespace Vantor;

/// <summary>The breakpoints of one scheme in one season, from the first to the last.</summary>
public interface IBreakpointSequence
{
    IBreakpointSequenceData breakpointSequenceData { get; }

    IBreakpoint[] breakpoints { get; }

    /// <summary>The breakpoint at the level, the last one for any level past the end, none below 0.</summary>
    IBreakpoint? GetBreakpoint(int breakpointLevel);

    /// <summary>The level that a scheme of this level has with this many customers. A level never falls.</summary>
    int GetBreakpointLevel(int breakpointLevel, int progression);

    /// <summary>The customers that the breakpoint at the level asks for; 0 below the first.</summary>
    int GetBreakpointProgression(int breakpointLevel);
}

public class BreakpointSequence : IBreakpointSequence
{
    public BreakpointSequence(BreakpointSequenceParameters parameters)
    {
        breakpointSequenceData = parameters.breakpointSequenceData;
        breakpoints = Array.ConvertAll(breakpointSequenceData.breakpointIds, id =>
            parameters.dataManager.GetData<IBreakpointData>(id).CreateBreakpoint(parameters.rewardManager)
        );
    }

    public IBreakpointSequenceData breakpointSequenceData { get; }

    public IBreakpoint[] breakpoints { get; }

    public IBreakpoint? GetBreakpoint(int breakpointLevel) =>
        breakpointLevel < 0 || breakpoints.Length == 0 ? null : breakpoints[Math.Min(breakpointLevel, breakpoints.Length - 1)];

    public int GetBreakpointLevel(int breakpointLevel, int progression)
    {
        while (breakpointLevel < breakpoints.Length && progression >= GetBreakpointProgression(breakpointLevel))
            breakpointLevel++;
        return breakpointLevel;
    }

    public int GetBreakpointProgression(int breakpointLevel) =>
        GetBreakpoint(breakpointLevel)?.breakpointData.progressAmount ?? 0;
}

[GuidReferenceable(typeof(IBreakpointSequenceData))]
public class BreakpointSequenceData : IBreakpointSequenceData
{
    public BreakpointSequenceData() { }

    public BreakpointSequenceData(string id, string[] breakpointIds)
    {
        this.id = id;
        this.breakpointIds = breakpointIds;
    }

    public BreakpointSequenceData(BreakpointSequenceData source)
        : this(NewId.Text(), source.breakpointIds) { }

    [field: CSVDataProviderProperty("BreakpointSequence"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty("VantorBreakpoint"), FlatBufferProviderProperty, GuidReference(typeof(IBreakpointData))]
    public string[] breakpointIds { get; set; } = [];

    public bool isContentSpecific => false;

    public static BreakpointSequenceData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();

    public IBreakpointSequence CreateBreakpointSequence(IDataManager dataManager, IRewardManager rewardManager) =>
        new BreakpointSequence(new BreakpointSequenceParameters(this, dataManager, rewardManager));
}

public interface IBreakpointSequenceData : IStaticData
{
    string[] breakpointIds { get; }

    IBreakpointSequence CreateBreakpointSequence(IDataManager dataManager, IRewardManager rewardManager);
}

public readonly struct BreakpointSequenceParameters
{
    public readonly IBreakpointSequenceData breakpointSequenceData;
    public readonly IDataManager dataManager;
    public readonly IRewardManager rewardManager;

    public BreakpointSequenceParameters(
        IBreakpointSequenceData breakpointSequenceData,
        IDataManager dataManager,
        IRewardManager rewardManager
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(breakpointSequenceData, dataManager, rewardManager);
        this.breakpointSequenceData = breakpointSequenceData;
        this.dataManager = dataManager;
        this.rewardManager = rewardManager;
    }
}

[DataProviderGenerator("BreakpointSequenceData", automap: true, bufferOverride: typeof(BreakpointSequenceDataBuffer))]
public class VantorBreakpointSequenceData : BreakpointSequenceData, IVantorStaticData
{
    public VantorBreakpointSequenceData() { }

    public VantorBreakpointSequenceData(string id, string[] breakpointIds)
        : base(id, breakpointIds) { }

    public VantorBreakpointSequenceData(VantorBreakpointSequenceData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorBreakpointSequenceData Create() => new() { id = NewId.Text() };
}

/// <summary>Where a scheme stands between two breakpoints.</summary>
public struct BreakpointProgression(int currentLevelProgression, int nextLevelProgression, int progression)
{
    /// <summary>The customers of the last breakpoint reached; 0 before the first.</summary>
    public int currentLevelProgression = currentLevelProgression;

    /// <summary>The customers of the next breakpoint; of the last one when all are reached.</summary>
    public int nextLevelProgression = nextLevelProgression;

    public int progression = progression;

    public readonly float ProgressionPercent =>
        nextLevelProgression == currentLevelProgression
            ? 0
            : Math.Clamp((progression - currentLevelProgression) / (float)(nextLevelProgression - currentLevelProgression), 0, 1);
}
