using System.Globalization;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What the cheats do on a debug server. Any other server refuses them.</summary>
internal sealed class CheatRules : IServerFeature
{
    /// <summary>The fields of a player's state that hold a point in time, in Unix milliseconds.</summary>
    private static readonly string[] TimeFields =
    [
        BusinessSavedData.START_PRODUCTION_TIME,
        VantorContentSavedData.TIMER_GACHA,
        VantorContentSavedData.TIMER_AD_MULTIPLIER,
        VantorContentSavedData.NEXT_CURRENCY_AD_TIME,
        VantorContentSavedData.LAST_PURCHASABLE_CARDS_REFRESH_TIME,
        VantorContentSavedData.INCREMENTING_PRODUCT_LAST_RESET_TIME,
        "expiry",
    ];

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
        server.Rules.AddCheat<TimeSkipCheatAction>(SkipTime);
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

    /// <summary>The answer is made last, when the state that the game has sent can't overwrite the moved times any more.</summary>
    private static void SkipTime(BatchReplay replay, SentAction action)
    {
        var (player, milliseconds) = (replay.Player, action.Long("timeskip"));
        if (milliseconds < 0 || milliseconds > GameServer.Milliseconds(replay.Now))
            throw RefusedException.InvalidActions($"{action.Name}: that much time can't be skipped");

        action.AnswerWith(() =>
        {
            player.PaidUntil.MoveBack(TimeSpan.FromMilliseconds(milliseconds));
            player.Openings.MoveBack(TimeSpan.FromMilliseconds(milliseconds));
            foreach (
                var key in player.Records("state").Texts.Keys.Where(key => key.Split('.').Intersect(TimeFields).Any()).ToArray()
            )
            {
                if (long.TryParse(player.State[key], CultureInfo.InvariantCulture, out var time) && time > milliseconds)
                    player.State[key] = (time - milliseconds).ToString(CultureInfo.InvariantCulture);
            }

            return new JsonObject();
        });
    }
}
