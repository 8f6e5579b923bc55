using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What the cheats do on a debug server, which repeats them like any other action. Any other server refuses them.</summary>
internal sealed class CheatRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.Rules.AddCheat<GetCurrencyCheatAction>(GetCurrency);
        server.Rules.AddCheat<GetCardCheatAction>(GetCurrency);
        server.Rules.AddCheat<UnlockCardsCheatAction>(
            (replay, _) => new UnlockCardsCheatAction(replay.Game.Currencies, replay.Game.Clock).Do()
        );
        server.Rules.AddCheat<MaxAllCardsAction>((replay, _) => new MaxAllCardsAction(replay.Game.Currencies).Do());
        server.Rules.AddCheat<CompleteSeasonCheatAction>(
            (replay, _) => new CompleteSeasonCheatAction(replay.Game.Season, replay.Game.Clock).Do()
        );
        server.Rules.AddCheat<ActivateOfferCheatAction>(ActivateOffer);
        server.Rules.AddCheat<VantorCollectCurrencyFromVideoAdCheatAction>(CollectFromVideo);
        server.Rules.AddCheat<SkipSeasonCheatAction>(SkipSeason);
        server.Rules.AddCheat<TimeSkipCheatAction>((replay, action) => SkipTime(server.SkippedTime, replay, action));
        server.Rules.AddCheat<ResetTimerGachaCheatAction>(FreeCrate);
    }

    private static void GetCurrency(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        new GetCurrencyCheatAction(action.Text("currencyId"), action.Number("amount"), game.Currencies, game.Clock).Do();
    }

    private static void ActivateOffer(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        var offer = game.Records.GetData<BaseOfferData>(action.Text("offerId"));
        new ActivateOfferCheatAction(game.Clock, game.Content.vantorContentSavedData, offer).Do();
    }

    private static void CollectFromVideo(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        var gift = game.Records.GetData<VideoAdForCurrencyData>(game.Content.vantorContentData.videoAdForCurrencyId);
        new VantorCollectCurrencyFromVideoAdCheatAction(game.Content, gift, game.Rewards, game.Currencies, game.Clock).Do();
    }

    /// <summary>A season that is complete ends with an action of its own.</summary>
    private static void SkipSeason(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (game.Season.CanAscend())
            return;

        new SkipSeasonCheatAction(game.Content, game.Season, game.Clock).Do();
        SchemeRules.ForgetSeason(replay.Player, game.ContentId);
        replay.CloseGame();
    }

    private static void FreeCrate(BatchReplay replay, SentAction action)
    {
        replay.Player.Openings.Clear();
        replay.Game.Content.SetTimerGachaLastOpenedTime(0);
    }

    private static void SkipTime(SkippedTime clock, BatchReplay replay, SentAction action)
    {
        clock.Add(action.Long("timeskip"), replay.Player);
        action.AnswerWith(() => new JsonObject());
    }
}
