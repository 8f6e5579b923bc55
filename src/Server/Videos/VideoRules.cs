namespace Vantor.Server;

/// <summary>What videos pay. The server can't see a video, and one that fails pays too; it only keeps the limits.</summary>
internal sealed class VideoRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(
            VantorContentSavedData.TIMER_AD_MULTIPLIER,
            VantorContentSavedData.NEXT_CURRENCY_AD_TIME,
            VantorContentSavedData.CURRENCY_ADS_ENDED
        );
        server.ModelMade += AddMultiplier;
        server.Rules.Add<ActivateVideoAdMultiplierAction>(ExtendMultiplier);
        server.Rules.Add<VantorCollectCurrencyFromVideoAdAction>(Collect);
        server.Rules.Add<VantorTrashVideoAdForCurrencyAction>(Trash);
        server.BeforeContentBegins += (player, contentId, now) =>
        {
            var records = server.Content.GetRecords(contentId);
            var content = records.GetData<VantorContentData>(contentId);
            var gift = records.GetData<VideoAdForCurrencyData>(content.videoAdForCurrencyId);
            var multiplier = records.GetData<VideoAdMultiplierData>(content.videoAdMultiplierId);
            player.State.LimitTime(contentId, VantorContentSavedData.NEXT_CURRENCY_AD_TIME, now.AddSeconds(gift.maxDuration));
            player.State.LimitTime(contentId, VantorContentSavedData.TIMER_AD_MULTIPLIER, now.AddSeconds(multiplier.maxDuration));
        };
    }

    /// <summary>The multiplier joins the economy by itself.</summary>
    private static void AddMultiplier(SeasonReplay game) =>
        _ = new VideoAdMultiplier(new(game.Clock, new DummyActionManager(), game.Economy, MultiplierOf(game), game.Content));

    private static void ExtendMultiplier(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        new ActivateVideoAdMultiplierAction(game.Clock, game.Content, MultiplierOf(game), AdMultiplierAwardReason.AdViewed).Do();
    }

    private static void Collect(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (DueOffer(game) is { } offer && game.Player.Gifts.TryTake($"{game.ContentId}.video", game.Clock.now))
            new VantorCollectCurrencyFromVideoAdAction(
                game.Content,
                offer,
                AdMultiplierAwardReason.AdViewed,
                game.Rewards,
                game.Currencies,
                game.Clock,
                null
            ).Do();
    }

    private static void Trash(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (DueOffer(game) is { } offer)
            new VantorTrashVideoAdForCurrencyAction(game.Content, offer, game.Clock).Do();
    }

    private static VideoAdMultiplierData MultiplierOf(SeasonReplay game) =>
        game.Records.GetData<VideoAdMultiplierData>(game.Content.vantorContentData.videoAdMultiplierId);

    private static VideoAdForCurrencyData? DueOffer(SeasonReplay game) =>
        game.Clock.GetUnixTimeStampInMilliseconds() >= game.Content.vantorContentSavedData.nextCurrencyAdTime
        && FeatureGates.IsOpen(game.UserData, game.Records, FeatureName.VideoAdForCurrency)
            ? game.Records.GetData<VideoAdForCurrencyData>(game.Content.vantorContentData.videoAdForCurrencyId)
            : null;
}
