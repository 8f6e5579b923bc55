namespace Vantor.Play;

/// <summary>Counts the eggs that a player gets and spends, by where they come from and go to.</summary>
internal sealed class EggLedger
{
    /// <summary>What the player has bought for pocket money comes this way.</summary>
    public const string Inbox = "the inbox";

    private readonly Dictionary<string, double> sums = [];
    private IActionManager? followed;
    private double held;

    /// <summary>What was spent is below 0.</summary>
    public IReadOnlyDictionary<string, double> Sums => sums;

    /// <summary>Each start of the game has services of its own, and is named here. A repetition does no harm.</summary>
    public void Follow(Loader game)
    {
        var (actions, currencies) = (game.Services.actionManager, game.Services.currencyManager);
        if (followed == actions)
            return;

        (followed, held) = (actions, currencies.GetCurrencyAmount(CurrencyIds.Eggs));
        actions.onActionRun += action =>
        {
            var before = held;
            held = currencies.GetCurrencyAmount(CurrencyIds.Eggs);
            if (NameOf(action) is { } name && held != before)
                sums[name] = sums.GetValueOrDefault(name) + held - before;
        };
    }

    /// <summary>Null for all that neither brings nor costs eggs, though the balance may just be loading.</summary>
    private static string? NameOf(IAction action) =>
        action switch
        {
            VantorClaimGoalAction => "goals",
            VantorClaimBreakpointAction => "bonuses",
            VantorAscendAction => "fires",
            OpenVantorGachaAction => "crates",
            VantorCollectCurrencyFromVideoAdAction => "commercials",
            ClaimSocialRewardAction => "visits to our pages",
            VantorEventClaimRewardAction => "the fair",
            ClaimMessageQueueAction => Inbox,
            PurchaseNonPremiumProductAction => "spent in the store",
            BuyMissingCurrencyAction => "spent on upgrades",
            _ => null,
        };
}
