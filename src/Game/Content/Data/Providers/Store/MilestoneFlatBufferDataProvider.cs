/*
 * Reads one milestone, which has no id because it is stored as an element of an event's milestone
 * list.
 */
namespace Vantor;

public sealed class MilestoneFlatBufferDataProvider()
    : FlatBufferDataProvider<MilestoneData>(row =>
        new()
        {
            amount = row.Double(0, milestone => milestone.amount),
            rewardId = row.Text(1, milestone => milestone.rewardId),
            newTag = row.Bool(2, milestone => milestone.newTag),
        }
    );
