/*
 * Maps an episode to its slots, nesting business seasons at 3, goal sequences at 4 and purchasable
 * cards at 12.
 */
namespace Vantor;

/// <summary>
/// dataName, slot 9, is passed before slots 7 and 8 because the constructor expects it there; slots
/// 10 and 11 are passed over.
/// </summary>
public sealed class EpisodeFlatBufferDataProvider()
    : FlatBufferDataProvider<EpisodeData>(row =>
        new(
            row.Text(0, episode => episode.id),
            row.Double(1, episode => episode.startCurrencyAmount),
            row.Text(2, episode => episode.startCurrencyId),
            row.Tables(3, new BusinessSeasonFlatBufferDataProvider(), episode => episode.businessSeasonDatas),
            row.Tables(4, new GoalDataSequenceFlatBufferDataProvider(), episode => episode.goalDataSequences),
            row.Int(5, episode => episode.numberOfGoalsRequired),
            row.Text(6, episode => episode.ascensionRewardId),
            row.Text(9, episode => episode.dataName),
            row.Text(7, episode => episode.plotpointSequenceControllerId),
            row.Text(8, episode => episode.corralConditionSetId),
            row.Tables(12, new PurchasableCardsFlatBufferDataProvider(), episode => episode.purchasableCards)
        )
    );
