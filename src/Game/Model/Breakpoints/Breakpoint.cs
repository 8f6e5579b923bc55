namespace Vantor;

public interface IBreakpoint
{
    IBreakpointData breakpointData { get; }

    void ClaimReward();
}

public class Breakpoint(BreakpointData breakpointData, IRewardManager rewardManager) : IBreakpoint
{
    public IBreakpointData breakpointData { get; } = breakpointData;

    protected IRewardManager rewardManager { get; } = rewardManager;

    public void ClaimReward() => rewardManager.ClaimReward(breakpointData.rewardId);
}

[GuidReferenceable(typeof(IBreakpointData))]
[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class BreakpointData : IBreakpointData
{
    public BreakpointData() { }

    public BreakpointData(string id, int progressAmount, string rewardId)
    {
        this.id = id;
        this.progressAmount = progressAmount;
        this.rewardId = rewardId;
    }

    public BreakpointData(BreakpointData source)
        : this(NewId.Text(), source.progressAmount, source.rewardId) { }

    [field: CSVDataProviderProperty("VantorBreakpoint"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int progressAmount { get; set; }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; set; } = "";

    public bool isContentSpecific => false;

    public static BreakpointData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();

    public virtual IBreakpoint CreateBreakpoint(IRewardManager rewardManager) => new Breakpoint(this, rewardManager);
}

public interface IBreakpointData : IStaticData
{
    /// <summary>The scheme's number of customers that reaches this breakpoint.</summary>
    int progressAmount { get; }

    string rewardId { get; }

    IBreakpoint CreateBreakpoint(IRewardManager rewardManager);
}

/// <summary>A breakpoint whose reward tells what it pays; the action that claims it credits the amounts.</summary>
public class VantorBreakpoint(BreakpointData breakpointData, IRewardManager rewardManager)
    : Breakpoint(breakpointData, rewardManager)
{
    /// <summary>The crate that this breakpoint pays; none when it pays something else.</summary>
    public VantorGachaReward? Crate => rewardManager.GetReward(breakpointData.rewardId) as VantorGachaReward;

    /// <param name="timestamp">The seed of random amounts.</param>
    /// <param name="rewardResults">
    /// What was drawn from the crate before. Without it the crate draws and credits by itself.
    /// </param>
    public void ClaimReward(
        RewardPayoutHandler? onPayout,
        long timestamp,
        ICurrencyManager currencyManager,
        RewardResult[]? rewardResults
    )
    {
        if (onPayout is not null && rewardResults is not null && Crate is not null)
            onPayout(rewardResults);
        else
            GetVantorRewardManager().ClaimReward(breakpointData.rewardId, onPayout, timestamp);
    }

    public VantorGachaRewardData? GetGachaData() => Crate?.rewardData as VantorGachaRewardData;

    private VantorRewardManager GetVantorRewardManager() =>
        rewardManager as VantorRewardManager
        ?? throw new Exception("VantorBreakpoint: rewardManager is not of type VantorRewardManager");
}

[DataProviderGenerator("BreakpointData", automap: true)]
public class VantorBreakpointData : BreakpointData, IVantorStaticData
{
    public VantorBreakpointData() { }

    public VantorBreakpointData(string id, int progressAmount, string rewardId)
        : base(id, progressAmount, rewardId) { }

    public VantorBreakpointData(VantorBreakpointData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorBreakpointData Create() => new() { id = NewId.Text() };

    public override IBreakpoint CreateBreakpoint(IRewardManager rewardManager) => new VantorBreakpoint(this, rewardManager);
}
