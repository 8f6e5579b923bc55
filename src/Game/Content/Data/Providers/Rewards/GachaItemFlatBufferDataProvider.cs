/*
 * Maps a gacha item's reward id, weight and random-reward flag to slots 0 to 2.
 */
namespace Vantor;

public sealed class GachaItemFlatBufferDataProvider()
    : FlatBufferDataProvider<GachaItem>(row =>
        new(row.Text(0, item => item.rewardId), row.Int(1, item => item.weight), row.Bool(2, item => item.allowAsRandomReward))
    );
