/*
 * Describes a breakpoint sequence as static data: its own id and the ids of its breakpoints.
 * CreateBreakpointSequence packs this object and the two managers into
 * BreakpointSequenceParameters and builds the runtime sequence from them.
 */
namespace Vantor;

[GuidReferenceable(typeof(IBreakpointSequenceData))]
public class BreakpointSequenceData : IBreakpointSequenceData
{
    public BreakpointSequenceData() { }

    public BreakpointSequenceData(string id, string[] breakpointIds)
    {
        this.id = id;
        this.breakpointIds = breakpointIds;
    }

    /// <summary>
    /// The copy gets a new id but shares the source's breakpointIds array, so an element changed
    /// through one shows in the other.
    /// </summary>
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
