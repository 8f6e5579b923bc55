namespace Vantor;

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
