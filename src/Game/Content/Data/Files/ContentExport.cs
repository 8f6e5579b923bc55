/*
 * Writes content files from registry records and finds rewards that the files loaded together
 * would lack. A Draft method looks up the root record and adds the records it names, while
 * ContentFileDraft follows the reward ids from there; a Save method then writes the draft.
 * FindRewardsWithoutPlace uses the same drafts but writes nothing. DraftContent also sets
 * schemeIdsInUnlockOrder on the content, which the check in SaveContentData reads, so the draft
 * has to come first.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Writes content files from the records of a registry.</summary>
internal sealed class ContentExport(IDataManager data)
{
    public void SaveGlobalData(string outputPath) => DraftGlobal().Save(outputPath, "");

    public void SaveContentData(string contentId, string outputPath)
    {
        var file = DraftContent(contentId);
        // ToList runs the lazy query once for both the count and the message. Missing cards only
        // cause a warning; the file is written all the same.
        var missing = CardsThatNobodyGets(data.GetData<VantorContentData>(contentId), file).ToList();
        if (missing.Count > 0)
            Log.Warning("Currencies references but not included " + string.Join("\n", missing));
        file.Save(outputPath, contentId);
    }

    public void SaveEpisodeData(string episodeId, string outputPath) => DraftEpisode(episodeId).Save(outputPath, episodeId);

    /// <summary>Writes a season's story. The game asks for the file also when there is none: then it is empty.</summary>
    public void SavePlotpointData(string episodeId, string outputPath)
    {
        // The file is named after the controller, not the season: StoryIdOf drops "Controller" and
        // NameOf lowers the case, so "S1Controller" gives plotpoints_s1.bytes.
        var controllerId = data.GetData<EpisodeData>(episodeId).plotpointSequenceControllerId;

        var file = new ContentFileDraft(ContentFileKind.Plotpoints, data);
        // Without a controller the draft stays empty, and Save still succeeds because the
        // plotpoints format requires no section.
        if (data.HasData<PlotpointSequenceControllerData>(controllerId))
            AddStory(file, data.GetData<PlotpointSequenceControllerData>(controllerId));
        file.Save(outputPath, ContentFileKind.StoryIdOf(controllerId));
    }

    public IEnumerable<(IStaticData Owner, string RewardId)> FindRewardsWithoutPlace(VantorContentData content)
    {
        // These two drafts are made once, at the call; a season's draft is made when the result is
        // enumerated. Each season is checked with these two alone, so a reward that stands only in
        // another season's file is reported.
        IStaticData[] always = [.. DraftGlobal().Placed, .. DraftContent(content.id).Placed];
        return SeasonsOf(content).SelectMany(season => MissingRewards([.. always, .. DraftEpisode(season.id).Placed])).Distinct();
    }

    private static IEnumerable<(IStaticData Owner, string RewardId)> MissingRewards(IStaticData[] loaded)
    {
        // A draft lets a reward without a section pass silently, so the gap shows only here, where
        // the ids named are compared with the rewards placed.
        var rewards = loaded.OfType<IRewardData>().Select(reward => reward.id).ToHashSet();
        return from owner in loaded
            from id in ContentFileDraft.RewardsNamedBy(owner)
            where id.Length > 0 && !rewards.Contains(id)
            select (owner, id);
    }

    /// <summary>The content names them nowhere, pays no card of their kind, and its seasons don't sell them.</summary>
    private IEnumerable<string> CardsThatNobodyGets(VantorContentData content, ContentFileDraft file)
    {
        var sold = SeasonsOf(content).SelectMany(season => season.purchasableCards).Select(card => card.currencyId);
        var named = file.Placed.SelectMany(ContentFileDraft.CurrenciesNamedBy).Concat(sold).ToHashSet();
        var random = file.Placed.OfType<RarityCurrencyRewardData>().ToList();
        return from card in data.GetData<VantorCurrencyData>(card => card.BelongsTo(content.schemeIdsInUnlockOrder))
            where !named.Contains(card.id) && !random.Exists(reward => reward.CanPay(card))
            select card.id;
    }

    private ContentFileDraft DraftGlobal()
    {
        // Needed to keep out of the global file the store categories that a content already holds.
        var contents = data.GetAllData<VantorContentData>();

        var file = new ContentFileDraft(ContentFileKind.Global, data);
        file.AddAll<VantorSimpleCurrencyData>();
        file.AddAll<VantorRarityData>();
        file.AddAll<VantorCharacterData>();
        file.AddAll<FeatureGateData>();
        file.AddAll<SocialRewardData>();
        foreach (var category in data.GetAllData<StoreCategoryData>())
            if (!FlatBufferContentManager.DoesContentContainStoreCategoryData(contents, category))
                AddCategory(file, category);
        return file;
    }

    private ContentFileDraft DraftContent(string contentId)
    {
        var content = data.GetData<VantorContentData>(contentId);
        // This one list picks both the schemes and the cards added below.
        content.schemeIdsInUnlockOrder = SchemesInUnlockOrder(content);

        var file = new ContentFileDraft(ContentFileKind.Content, data);
        file.Add(content);
        // The order matters: both ids name the same type, and a record goes to the first section
        // with room. With both set, timerGachaId fills slot 3 and FTUEGachaId slot 4.
        file.Add<TimerGachaRewardData>(content.timerGachaId, content.FTUEGachaId);
        // An empty id adds nothing, but the sections for this record and the next are required, so
        // Save would then throw.
        file.Add<VideoAdMultiplierData>(content.videoAdMultiplierId);
        file.Add<VideoAdForCurrencyData>(content.videoAdForCurrencyId);
        file.Add<VantorEventData>(content.vantorEventId);
        file.Add<IncrementingProductData>(content.incrementingProductIds);
        file.Add<CurrencyBonusData>(content.currencyBonusIds);
        file.Add<VantorExchangeRateData>(ExchangeRates(content.contentExchangeRates));
        foreach (var id in content.storeCategoryIds)
            AddCategory(file, data.GetData<StoreCategoryData>(id));
        foreach (var id in content.offerIds)
            AddOffer(file, data.GetData<BaseOfferData>(id));
        file.Add<VantorSchemeData>(content.schemeIdsInUnlockOrder);
        foreach (var card in VantorCurrencyData.OfContent(data, content, content.schemeIdsInUnlockOrder))
            file.Add(card);
        return file;
    }

    private ContentFileDraft DraftEpisode(string episodeId)
    {
        var episode = data.GetData<EpisodeData>(episodeId);

        var file = new ContentFileDraft(ContentFileKind.Episode, data);
        file.Add(episode);
        // The episode format requires an ascension reward, so an empty id here makes Save throw.
        file.Add<VantorAscensionRewardData>(episode.ascensionRewardId);
        file.Add<IGoalData>(episode.goalDataSequences.SelectMany(sequence => sequence.goalIds));
        foreach (var scheme in episode.businessSeasonDatas)
        {
            file.Add<VantorBusinessBalanceData>(scheme.businessBalanceId);
            file.Add<VantorBreakpointSequenceData>(scheme.breakpointSequenceId);
            file.Add<VantorBreakpointData>(data.GetData<VantorBreakpointSequenceData>(scheme.breakpointSequenceId).breakpointIds);
        }

        return file;
    }

    private static string[] ExchangeRates(ContentExchangeRateData rates) =>
        [
            rates.burnCardsExchangeRateId,
            rates.tradesExchangeRateId,
            rates.buyCardsExchangeRateId,
            rates.notEnoughCurrencyExchangeRateId,
            rates.cardScalingValueId,
            rates.currencyScalingValueId,
            .. rates.purchaseCardsScalingValueData.Select(scaling => scaling.exchangeRateId),
        ];

    /// <summary>
    /// Distinct keeps the first occurrence: seasons with the schemes [A, B] and [B, C] give A, B,
    /// C.
    /// </summary>
    private string[] SchemesInUnlockOrder(VantorContentData content) =>
        [.. SeasonsOf(content).SelectMany(season => season.businessSeasonDatas).Select(scheme => scheme.businessId).Distinct()];

    /// <summary>
    /// Sorted by playthrough across all slots, not slot by slot: slots with the playthroughs [1, 3]
    /// and [2] give 1, 2, 3. A season used twice comes twice.
    /// </summary>
    private IEnumerable<EpisodeData> SeasonsOf(VantorContentData content) =>
        content
            .playthroughDatas.SelectMany(slot => slot.playthroughSeasonPairs)
            .OrderBy(pair => pair.playthrough)
            .Select(pair => data.GetData<EpisodeData>(pair.seasonDataId));

    // Offers may stand in a category, too. They come with their conditions.
    private void AddCategory(ContentFileDraft file, StoreCategoryData category)
    {
        file.Add(category);
        // Offers are passed over here also because the global format has no section for them, so
        // adding one would throw.
        foreach (var id in category.productIds)
            if (data.GetData<IProductData>(id) is var product and not BaseOfferData)
                file.Add(product);
    }

    private void AddStory(ContentFileDraft file, PlotpointSequenceControllerData controller)
    {
        file.Add(controller);
        file.Add<VantorPlotpointSequenceData>(controller.sequenceIds);
        file.Add<VantorFrameData>(
            controller.sequenceIds.SelectMany(id => data.GetData<VantorPlotpointSequenceData>(id).frameDataIds)
        );
    }

    private static void AddOffer(ContentFileDraft file, BaseOfferData offer)
    {
        file.Add(offer);
        // A condition that no section takes makes Add throw, whereas a reward would be left out
        // silently.
        file.Add<IOfferConditionData>(offer.conditionIds);
    }
}
