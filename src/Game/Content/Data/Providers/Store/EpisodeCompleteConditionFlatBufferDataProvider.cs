/*
 * Reads an episode condition directly from four slots, without the comparison base, because it
 * holds an episode id and a flag instead of an operator and number.
 */
namespace Vantor;

public sealed class EpisodeCompleteConditionFlatBufferDataProvider()
    : FlatBufferDataProvider<EpisodeCompleteConditionData>(row =>
        new()
        {
            id = row.Text(0, condition => condition.id),
            dataName = row.Text(1, condition => condition.dataName),
            episodeId = row.Text(2, condition => condition.episodeId),
            shouldComplete = row.Bool(3, condition => condition.shouldComplete),
        }
    );
