namespace Vantor;

/// <summary>A season counts as completed when the player is past its first place in the content, or when it has none.</summary>
public sealed class EpisodeCompleteCondition(EpisodeCompleteConditionData record, VantorContent content) : OfferCondition(record)
{
    public override bool Evaluate()
    {
        var saved = content.vantorContentSavedData;
        var reached = (saved.currentSeasonPlaythroughCount, saved.currentSeasonIndex);
        return reached.CompareTo(FindPlace()) > 0 == record.shouldComplete;
    }

    private (int Playthrough, int SeasonIndex) FindPlace() =>
        (
            from season in content.vantorContentData.playthroughDatas.Index()
            from pair in season.Item.playthroughSeasonPairs
            where pair.seasonDataId == record.episodeId
            select (pair.playthrough, season.Index)
        ).FirstOrDefault((-1, -1));
}
