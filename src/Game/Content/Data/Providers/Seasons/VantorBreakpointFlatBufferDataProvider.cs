/*
 * Maps a breakpoint to slots 0 to 3, with its progress amount as an int and its reward linked by
 * id, not embedded.
 */
namespace Vantor;

public sealed class VantorBreakpointFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorBreakpointData>(row =>
        new()
        {
            id = row.Text(0, breakpoint => breakpoint.id),
            progressAmount = row.Int(1, breakpoint => breakpoint.progressAmount),
            rewardId = row.Text(2, breakpoint => breakpoint.rewardId),
            dataName = row.Text(3, breakpoint => breakpoint.dataName),
        }
    );
