namespace Vantor.ContentTools;

/// <summary>All records of the sheets with the look-ups that rules need.</summary>
public sealed class ContentWorld(IDataManager data, SheetFolder sheets)
{
    public T[] All<T>() => data.GetAllData<T>();

    public T Get<T>(string id) => data.GetData<T>(id);

    public bool Has<T>(string id) => data.HasData<T>(id);

    /// <summary>What is wrong with a record, at the place where people can mend it.</summary>
    public ContentFault Fault(IStaticData record, string text) => sheets.Fault(record.id, text);

    /// <summary>The name of the sheet that a record stands in.</summary>
    public string SheetOf(IStaticData record) => sheets.SheetOf(record.id);

    /// <summary>
    /// Every season of a content, in the order in which players first come to it. A place's first season is played from the first
    /// round on, whatever its playthrough says.
    /// </summary>
    public IEnumerable<EpisodeData> Seasons(VantorContentData content) =>
        content
            .playthroughDatas.SelectMany(slot => slot.playthroughSeasonPairs.Index())
            .OrderBy(pair => pair.Index == 0 ? 0 : pair.Item.playthrough)
            .Select(pair => Get<EpisodeData>(pair.Item.seasonDataId));

    /// <summary>The cards that players can find in a content.</summary>
    public IEnumerable<VantorCurrencyData> Cards(VantorContentData content)
    {
        var schemes = Seasons(content)
            .SelectMany(season => season.businessSeasonDatas)
            .Select(scheme => scheme.businessId)
            .ToHashSet();
        return VantorCurrencyData.OfContent(data, content, schemes).Where(card => card.isActive);
    }

    /// <summary>The crates that a content's store sells.</summary>
    public IEnumerable<VantorGachaRewardData> CratesOnSale(VantorContentData content) =>
        content
            .storeCategoryIds.SelectMany(category => Get<StoreCategoryData>(category).productIds)
            .Select(product => Get<IRewardData>(Get<IProductData>(product).rewardId))
            .OfType<VantorGachaRewardData>();

    public VantorBreakpointData[] Breakpoints(BusinessSeasonData scheme) =>
        data.GetDataForIds<VantorBreakpointData>(Get<VantorBreakpointSequenceData>(scheme.breakpointSequenceId).breakpointIds);
}
