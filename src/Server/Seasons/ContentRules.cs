namespace Vantor.Server;

/// <summary>Beginning a content, and its seasons from start to fire.</summary>
internal sealed class ContentRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(
            CurrencySavedData.AMOUNT,
            ContentSavedData.HAS_STARTED,
            ContentSavedData.PLAYTHROUGH_AMOUNT,
            ContentSavedData.CURRENT_SEASON_INDEX,
            VantorContentSavedData.TOTAL_SEASONS_COMPLETED
        );

        server.Rules.Add<VantorBeginContentAction>(BeginContent);
        server.Rules.Add<BeginSeasonAction>((replay, action) => _ = replay.Game.Season); // it begins when it is first asked for
        server.Rules.Add<VantorAscendAction>(Ascend);

        // These belong to a game without a server.
        server.Rules.Refuse<BeginContentAction>();
        server.Rules.Refuse<NewUserAction>();
        server.Rules.Refuse<AscendAction>();
    }

    private static void BeginContent(BatchReplay replay, SentAction action)
    {
        var (player, contentId) = (replay.Player, action.Text("contentId"));
        var records = replay.Server.Content.GetRecords(contentId);
        replay.CloseGame();
        replay.Server.RaiseBeforeContentBegins(player, contentId, replay.Now);
        if (player.Begin(contentId))
            GiveStartingAmounts(player.State, records, contentId);
        LimitSeason(player.State, records.GetData<IContentData>(contentId));
        action.AnswerWith(() => player.State.Tell(contentId));
    }

    private static void GiveStartingAmounts(PlayerState state, IDataManager records, string contentId)
    {
        foreach (var start in records.GetData<IContentData>(contentId).startingCurrencyAmounts)
        {
            var currency = records.GetData<ICurrencyData>(start.currencyId);
            var key = PlayerState.KeyOf(currency, contentId);
            state.Add(SavedDataUtilities.GetKey(key, CurrencySavedData.AMOUNT), start.currencyAmount);
            if (currency is IUpgradeableCurrencyData)
                state[SavedDataUtilities.GetKey(key, UpgradeableCurrencySavedData.IS_UNLOCKED)] = "true";
        }
    }

    /// <summary>An update may have removed the season that the player was in. Then the last one that is left comes.</summary>
    private static void LimitSeason(PlayerState state, IContentData content)
    {
        var key = SavedDataUtilities.GetKey(content.id, ContentSavedData.CURRENT_SEASON_INDEX);
        var last = content.playthroughDatas.Length - 1;
        if (state.ReadNumber(key) > last)
            state[key] = $"{last}";
    }

    private static void Ascend(BatchReplay replay, SentAction action)
    {
        var (game, season) = (replay.Game, replay.Game.Season);
        if (!season.CanAscend() || action.Text("seasonId") != season.seasonData.id)
            throw RefusedException.InvalidActions("The season isn't over");

        var reward = game.Records.GetData<AscensionRewardData>(season.seasonData.ascensionRewardId);
        new VantorAscendAction(
            game.Clock,
            game.Content,
            season,
            game.Currencies,
            game.Economy,
            reward,
            game.Rewards,
            game.UserData
        ).Do();
        SchemeRules.ForgetSeason(replay.Player, game.ContentId);
        replay.CloseGame();
    }
}
