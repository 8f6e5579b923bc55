namespace Vantor.Server;

/// <summary>Describes prizes in the form that the game shows and pays them.</summary>
internal static class EventPrizes
{
    /// <summary>What a visit has won so far and wasn't paid yet.</summary>
    public static CachedMilestoneRewards Of(FeatureRegistry server, EventVisit visit, bool hasEnded) =>
        new()
        {
            eventEnded = hasEnded,
            contentId = visit.Round.ContentId,
            dataVersion = $"{server.Content.Version}-{visit.Round.Id}.{visit.Paid}", // tells the game these prizes from the next ones
            mainMilestoneAmount = server.Events.Schedule.DataOf(visit.Round.ContentId).mainMilestoneAmount - visit.Paid,
            milestone = visit.Milestones - visit.Paid,
            rewards = [.. Of(server, visit).Skip(visit.Paid).Select(prize => Describe(server, prize))],
        };

    public static List<CachedEventReward> OfMilestones(FeatureRegistry server, string contentId) =>
        [.. OfTrack(server, contentId).Select(prize => Describe(server, prize))];

    /// <summary>What the visit has won, and what it still can win. If a card that was won is gone since, the new track counts.</summary>
    public static IEnumerable<EventPrize> Of(FeatureRegistry server, EventVisit visit)
    {
        var won = visit.Won is { } prizes && prizes.All(prize => server.Content.CanPay(prize.CurrencyId)) ? prizes : [];
        return [.. won, .. OfTrack(server, visit.Round.ContentId).Skip(won.Length)];
    }

    private static IEnumerable<EventPrize> OfTrack(FeatureRegistry server, string contentId) =>
        from milestone in server.Events.Schedule.DataOf(contentId).milestoneDatas
        let reward = (CurrencyRewardData)server.Content.GetRecords(contentId).GetData<IRewardData>(milestone.rewardId)
        select new EventPrize(reward.currencyId, reward.min, reward.max, milestone.newTag);

    private static CachedEventReward Describe(FeatureRegistry server, EventPrize prize) =>
        Describe(server.Content, prize.CurrencyId, prize.Min, prize.Max, prize.IsNew);

    /// <summary>Prizes are paid in the alley, so its records say what they are.</summary>
    public static CachedEventReward Describe(ContentLibrary content, string currencyId, double min, double max, bool isNew)
    {
        var alley = content.GetRecords(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
        var currency = alley.GetData<ICurrencyData>(currencyId);
        var schemeCard = (currency as VantorCurrencyData)?.GetAssociatedSchemeCurrencyId(alley) ?? "";
        return new()
        {
            currencyId = currencyId,
            assetName = ((IVantorStaticData)currency).assetName ?? "",
            associatedSchemeCurrencyId = schemeCard,
            associatedSchemeCurrencyAssetName =
                schemeCard.Length > 0 ? alley.GetData<VantorCurrencyData>(schemeCard).assetName ?? "" : "",
            rarityId = currency.rarityId ?? "",
            min = min,
            max = max,
            rewardType = currency is VantorCurrencyData ? "VantorCurrency" : "Currency",
            newTag = isNew,
        };
    }
}
