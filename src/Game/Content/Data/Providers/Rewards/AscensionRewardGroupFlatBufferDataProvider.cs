/*
 * Maps an ascension power threshold and its reward ids to slots 0 and 1.
 */
namespace Vantor;

public sealed class AscensionRewardGroupFlatBufferDataProvider()
    : FlatBufferDataProvider<AscensionRewardGroup>(row =>
        new(row.Double(0, group => group.ascendPowerRequired), row.Texts(1, group => group.rewardIds))
    );
