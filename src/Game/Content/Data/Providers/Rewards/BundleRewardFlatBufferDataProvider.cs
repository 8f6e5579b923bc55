/*
 * Builds a bundle from its nested items at slot 1 and id at slot 0.
 */
namespace Vantor;

public sealed class BundleRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<BundleRewardData>(row =>
    {
        /// <summary>
        /// Claims slot 2; the result is not used.
        /// </summary>
        row.Text(2, _ => "dataName");
        return new(
            row.Tables(1, new BundleRewardItemFlatBufferDataProvider(), reward => reward.rewards),
            row.Text(0, reward => reward.id),
            dataName: "",
            assetName: null
        );
    });
