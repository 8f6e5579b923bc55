namespace Vantor.Server;

/// <summary>Crates that the game opens by itself: the free one when its wait is over, any other when it is owed.</summary>
internal sealed class CrateRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(VantorContentSavedData.TIMER_GACHA);
        server.Rules.Add<OpenVantorGachaAction>(Open);
        server.Rules.Refuse<OpenGachaAction>();
        server.ModelMade += game =>
            game.Currencies.onCurrencyUnlocked += card =>
            {
                if (card is VantorCurrency { currencyType: VantorCurrencyType.Scheme })
                    CrateRow.NoteNewCard(game.Player, card.currencyData.id);
            };
        server.BeforeContentBegins += (player, contentId, now) =>
        {
            var records = server.Content.GetRecords(contentId);
            var content = records.GetData<VantorContentData>(contentId);
            ForgetTutorialCrates(player, content);
            if (content.timerGachaId.Length > 0)
                FreeCrates.LimitWait(player, contentId, records.GetData<TimerGachaRewardData>(content.timerGachaId), now);
        };
    }

    /// <summary>Older servers owed the tutorial's crate anew at the first starts, whether it had been opened or not.</summary>
    private static void ForgetTutorialCrates(Player player, VantorContentData content)
    {
        var given = player.Notes("tutorialCrates");
        if (given[content.id] is null)
            return;

        given[content.id] = null;
        player.Owed.Clear(Owed.Crate(content.FTUEGachaId));
    }

    private static void Open(BatchReplay replay, SentAction action)
    {
        var game = replay.Game;
        if (game.Rewards.GetReward(action.Text("gachaId")) is not VantorGachaReward crate || !TryTake(game, crate))
            return;

        var results = replay.Draw(crate, WithoutBonus(game, crate, action.ClaimedRewards()));
        Opening(game, crate, results).Do();
        if (crate is TimerGachaReward)
            game.Content.SetTimerGachaLastOpenedTime(game.Clock.GetUnixTimeStampInMilliseconds());
    }

    private static bool TryTake(SeasonReplay game, VantorGachaReward crate)
    {
        var (id, content) = (crate.rewardData.id, game.Content.vantorContentData);
        var isFree = id == content.timerGachaId;
        var isFirst = id == content.FTUEGachaId && game.Content.vantorContentSavedData.timerGachaLastOpenedTime == 0;
        return isFirst
            || (isFree && FreeCrates.TryOpen(game, (TimerGachaRewardData)crate.rewardData))
            || game.Player.Owed.TryUse(Owed.Crate(id));
    }

    /// <summary>The power bonus is in the claimed amounts but wasn't rolled. Cards that this crate brings already count for it.</summary>
    private static Dictionary<string, double> WithoutBonus(
        SeasonReplay game,
        VantorGachaReward crate,
        Dictionary<string, double> claimed
    )
    {
        var bonus = game.WithCardsFound(claimed.Keys, () => Opening(game, crate, []).GetBonus());
        if (claimed.Remove(bonus.currencyId, out var amount) && amount != bonus.amount)
            claimed[bonus.currencyId] = amount - bonus.amount;
        return claimed;
    }

    private static OpenVantorGachaAction Opening(SeasonReplay game, VantorGachaReward crate, RewardResult[] results) =>
        new(game.Currencies, game.Clock, crate, game.Economy, game.Content.currentSeason, results);
}

/// <summary>Knows when a player's free crate may open again.</summary>
internal static class FreeCrates
{
    /// <summary>Clocks differ a little. What a crate opens too early is added to the next wait, so that nobody wins by it.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <inheritdoc cref="PlayerState.LimitTime"/>
    public static void LimitWait(Player player, string contentId, TimerGachaRewardData crate, DateTime now)
    {
        player.State.LimitTime(contentId, VantorContentSavedData.TIMER_GACHA, now);
        var key = SavedDataUtilities.GetKey(contentId, crate.id);
        var latest = player.Timeline.Now.AddMilliseconds(crate.durationInMilliseconds);
        if (player.Openings[key] > latest)
            player.Openings[key] = latest;
    }

    /// <returns>False while the player has to wait.</returns>
    public static bool TryOpen(SeasonReplay game, TimerGachaRewardData crate)
    {
        var key = SavedDataUtilities.GetKey(game.ContentId, crate.id);
        var opened = game.Player.Timeline.LatestOwnTimeOf(game.Clock.now); // a crate that was ready stays so when the clock is set back
        var due = game.Player.Openings[key] ?? opened;
        if (opened + Tolerance < due || !game.Player.Gifts.TryTake(key, game.Clock.now))
            return false;

        game.Player.Openings[key] = (opened > due ? opened : due).AddMilliseconds(crate.durationInMilliseconds);
        return true;
    }
}
