/*
 * Adds a dataName to the breakpoint data and makes CreateBreakpoint return a VantorBreakpoint,
 * which can pay out crate results that were drawn before.
 */
namespace Vantor;

[DataProviderGenerator("BreakpointData", automap: true)]
public class VantorBreakpointData : BreakpointData, IVantorStaticData
{
    public VantorBreakpointData() { }

    public VantorBreakpointData(string id, int progressAmount, string rewardId)
        : base(id, progressAmount, rewardId) { }

    /// <summary>
    /// The base constructor knows only BreakpointData, so dataName has to be copied here.
    /// </summary>
    public VantorBreakpointData(VantorBreakpointData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorBreakpointData Create() => new() { id = NewId.Text() };

    public override IBreakpoint CreateBreakpoint(IRewardManager rewardManager) => new VantorBreakpoint(this, rewardManager);
}
