using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What the cheats do on a debug server. Any other server refuses them.</summary>
internal sealed class CheatRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.Rules.AddCheat<GetCurrencyCheatAction>(Believe);
        server.Rules.AddCheat<GetCardCheatAction>(Believe);
        server.Rules.AddCheat<UnlockCardsCheatAction>(Believe);
        server.Rules.AddCheat<MaxAllCardsAction>(Believe);
        server.Rules.AddCheat<CompleteSeasonCheatAction>(Believe);
        server.Rules.AddCheat<ActivateOfferCheatAction>(Believe);
        server.Rules.AddCheat<VantorCollectCurrencyFromVideoAdCheatAction>(Believe);
        server.Rules.AddCheat<SkipSeasonCheatAction>(SkipSeason);
        server.Rules.AddCheat<TimeSkipCheatAction>((replay, action) => SkipTime(server.SkippedTime, replay, action));
        server.Rules.AddCheat<ResetTimerGachaCheatAction>(FreeCrate);
    }

    private static void Believe(BatchReplay replay, SentAction action) => replay.BelieveGame();

    private static void SkipSeason(BatchReplay replay, SentAction action)
    {
        SchemeRules.ForgetSeason(replay.Player, replay.Game.ContentId);
        replay.BelieveGame();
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
