/*
 * Maps an ascension reward to slots 0 to 4, nesting its groups at 3; dataName is the second
 * argument but uses slot 4.
 */
namespace Vantor;

public sealed class VantorAscensionRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorAscensionRewardData>(row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(4, reward => reward.dataName),
            row.Bool(1, reward => reward.allowAsRewardWhenUnowned),
            row.Texts(2, reward => reward.availableCurrencyIds),
            row.Tables(3, new AscensionRewardGroupFlatBufferDataProvider(), reward => reward.ascensionRewardGroups)
        )
    );
