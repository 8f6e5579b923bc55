/*
 * Reads an event with its milestones nested in slot 4, where MilestoneFlatBufferDataProvider
 * handles the elements. mainMilestoneAmount is read as an integer, although the amount of a single
 * milestone is a double.
 */
namespace Vantor;

public sealed class VantorEventFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorEventData>(row =>
        new()
        {
            id = row.Text(0, timed => timed.id),
            dataName = row.Text(1, timed => timed.dataName),
            name = row.Text(2, timed => timed.name),
            milestoneCurrencyId = row.Text(3, timed => timed.milestoneCurrencyId),
            milestoneDatas = row.Tables(4, new MilestoneFlatBufferDataProvider(), timed => timed.milestoneDatas),
            requiredEpisodeId = row.Text(5, timed => timed.requiredEpisodeId),
            mainMilestoneAmount = row.Int(6, timed => timed.mainMilestoneAmount),
        }
    );
