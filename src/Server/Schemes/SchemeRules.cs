namespace Vantor.Server;

/// <summary>Buying schemes and their customers, automating them, and collecting what they have produced.</summary>
internal sealed class SchemeRules : IServerFeature
{
    private const int MostCustomers = 1_000_000;

    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(
            BusinessSavedData.IS_UNLOCKED,
            BusinessSavedData.PROGRESSION,
            BusinessSavedData.IS_AUTOMATED,
            BusinessSavedData.BREAKPOINT_LEVEL
        );

        server.Rules.Add<BuyBusinessAction>(Buy);
        server.Rules.Add<AutomateBusinessAction>(Automate);
        server.Rules.Add<VantorIncrementBusinessProgressionAction>(AddCustomers);
        server.Rules.Add<VantorClaimBreakpointAction>(ClaimBreakpoint);
        server.Rules.Add<VantorCollectFromBusinessAction>(Collect);
        server.Rules.Accept<EnableAutomationAction>();

        // The game's schemes use the variants above.
        server.Rules.Refuse<CollectFromBusinessAction>();
        server.Rules.Refuse<IncrementBusinessProgressionAction>();
    }

    /// <summary>The schemes of a season that is over are owed nothing.</summary>
    public static void ForgetSeason(Player player, string contentId)
    {
        player.Owed.Clear(BreakpointsOf(contentId));
        player.PaidUntil.Clear($"{contentId}.");
        player.EarnedAway.Clear($"{contentId}.");
    }

    private static void Buy(BatchReplay replay, SentAction action)
    {
        var (game, scheme) = (replay.Game, SchemeOf(replay, action));
        if (scheme.businessSavedData.isPurchased)
            return;

        Require(
            (scheme.businessSavedData.isUnlocked || scheme.hasSchemeCard) && scheme.MeetsBuyUnlockRequirements(),
            action,
            "lacks its cards"
        );
        new BuyBusinessAction(scheme, game.Currencies, game.Clock).Do();
        new ProductionTime(replay, scheme).Begin();
    }

    private static void Automate(BatchReplay replay, SentAction action)
    {
        var (game, scheme) = (replay.Game, BoughtSchemeOf(replay, action));
        if (scheme.businessSavedData.isAutomated)
            return;

        Require(scheme.MeetsAutomationUnlockRequirements(), action, "lacks its cards");
        new ProductionTime(replay, scheme).DropIdleTime();
        new AutomateBusinessAction(scheme, game.Currencies, game.Clock).Do();
    }

    private static void AddCustomers(BatchReplay replay, SentAction action)
    {
        var (game, scheme, count) = (replay.Game, BoughtSchemeOf(replay, action), action.Int("count"));
        Require(count is >= 1 and <= MostCustomers, action, $"can't get {count} customers");

        var reached = scheme.businessSavedData.breakpointLevel;
        new VantorIncrementBusinessProgressionAction(game.Clock, scheme, count, game.Currencies, game.Economy, null).Do();
        while (reached < scheme.businessSavedData.breakpointLevel)
            replay.Player.Owed.Add(Breakpoint(game, scheme, ++reached));
    }

    private static void ClaimBreakpoint(BatchReplay replay, SentAction action)
    {
        var (game, scheme, level) = (replay.Game, SchemeOf(replay, action), action.Int("breakpointLevel"));
        if (!replay.Player.Owed.TryUse(Breakpoint(game, scheme, level)))
            return;

        var claim = new VantorClaimBreakpointAction(game.Clock, scheme, level, game.Currencies, game.Rewards, _ => { });
        if (scheme.breakpointSequence.GetBreakpoint(level - 1) is VantorBreakpoint { Crate: { } crate })
        {
            // A game that had no results for the crate yet opens it later, with an action of its own.
            var claimed = action.ClaimedRewards();
            if (claimed.Count == 0)
                replay.Player.Owed.Add(Owed.Crate(crate.rewardData.id));
            claim.UpdateDicebagRewardResults(replay.Draw(crate, claimed));
        }

        claim.Do();
    }

    private static void Collect(BatchReplay replay, SentAction action)
    {
        var (game, scheme) = (replay.Game, BoughtSchemeOf(replay, action));
        var count = new ProductionTime(replay, scheme).Take(action.Int("count"), hasBonus: action.Flag("skipTimeCheck"));
        if (count > 0)
            new VantorCollectFromBusinessAction(scheme, count, game.Currencies, game.Economy, game.Clock, false).Do();
    }

    private static VantorScheme SchemeOf(BatchReplay replay, SentAction action) =>
        (VantorScheme)replay.Game.Season.GetBusiness(action.Text("businessId"));

    private static VantorScheme BoughtSchemeOf(BatchReplay replay, SentAction action)
    {
        var scheme = SchemeOf(replay, action);
        Require(scheme.businessSavedData.isPurchased, action, "isn't bought");
        return scheme;
    }

    private static void Require(bool holds, SentAction action, string otherwise)
    {
        if (!holds)
            throw RefusedException.InvalidActions($"{action.Name}: {action.Text("businessId")} {otherwise}");
    }

    private static string BreakpointsOf(string contentId) => $"{contentId}.breakpoint.";

    private static string Breakpoint(SeasonReplay game, IBusiness scheme, int level) =>
        $"{BreakpointsOf(game.ContentId)}{scheme.businessData.id}.{level}";
}
