/*
 * Maps a breakpoint sequence to slots 0 to 2, holding its breakpoints as a list of ids, not as
 * tables.
 */
namespace Vantor;

public sealed class VantorBreakpointSequenceFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorBreakpointSequenceData>(row =>
        new()
        {
            id = row.Text(0, sequence => sequence.id),
            breakpointIds = row.Texts(1, sequence => sequence.breakpointIds),
            dataName = row.Text(2, sequence => sequence.dataName),
        }
    );
