/*
 * Reads a social reward from six text slots; they share one type, so a swapped slot number would
 * compile and silently mix up fields.
 */
namespace Vantor;

public sealed class SocialRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<SocialRewardData>(row =>
        new()
        {
            id = row.Text(0, page => page.id),
            dataName = row.Text(1, page => page.dataName),
            rewardId = row.Text(2, page => page.rewardId),
            labelLocId = row.Text(3, page => page.labelLocId),
            url = row.Text(4, page => page.url),
            image = row.Text(5, page => page.image),
        }
    );
