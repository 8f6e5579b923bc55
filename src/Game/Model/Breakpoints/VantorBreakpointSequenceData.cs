/*
 * Adds a dataName to the sequence data; the ids and the creation of the runtime sequence are
 * inherited.
 */
namespace Vantor;

[DataProviderGenerator("BreakpointSequenceData", automap: true, bufferOverride: typeof(BreakpointSequenceDataBuffer))]
public class VantorBreakpointSequenceData : BreakpointSequenceData, IVantorStaticData
{
    public VantorBreakpointSequenceData() { }

    public VantorBreakpointSequenceData(string id, string[] breakpointIds)
        : base(id, breakpointIds) { }

    /// <summary>
    /// As in the base, the copy has a new id and shares the breakpointIds array; only dataName is
    /// left to copy here.
    /// </summary>
    public VantorBreakpointSequenceData(VantorBreakpointSequenceData source)
        : base(source) => dataName = source.dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public static new VantorBreakpointSequenceData Create() => new() { id = NewId.Text() };
}
