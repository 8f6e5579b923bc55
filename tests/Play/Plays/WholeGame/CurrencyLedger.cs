namespace Vantor.Play;

/// <summary>Counts how much of a currency a player gets and spends, by where it comes from and goes to.</summary>
internal sealed class CurrencyLedger(string currencyId)
{
    /// <summary>What the player has bought for pocket money comes this way.</summary>
    private const string Inbox = "the inbox";

    private const string Store = "the store";

    private readonly Dictionary<string, double> sums = [];
    private IActionManager? followed;
    private double held;

    /// <summary>What has come and gone since the last call, and how much of it was earned by playing. What was spent is below 0.</summary>
    public (Dictionary<string, double> Sums, double Earned) Take()
    {
        var taken = sums.ToDictionary();
        sums.Clear();
        return (taken, taken.Where(sum => sum.Value > 0 && sum.Key is not (Inbox or Store)).Sum(sum => sum.Value));
    }

    /// <summary>Each start of the game has services of its own, and is named here. A repetition does no harm.</summary>
    public void Follow(Loader game)
    {
        var (actions, currencies) = (game.Services.actionManager, game.Services.currencyManager);
        if (followed == actions)
            return;

        (followed, held) = (actions, currencies.GetCurrencyAmount(currencyId));
        actions.onActionRun += action =>
        {
            var before = held;
            held = currencies.GetCurrencyAmount(currencyId);
            if (NameOf(action, game.Services.dataManager) is { } name && held != before)
                sums[name] = sums.GetValueOrDefault(name) + held - before;
        };
    }

    /// <summary>Null for all that neither brings nor costs anything, though the balance may just be loading.</summary>
    private static string? NameOf(IAction action, IDataManager records) =>
        action switch
        {
            VantorClaimGoalAction => "goals",
            VantorClaimBreakpointAction => "bonuses",
            VantorAscendAction => "fires",
            OpenVantorGachaAction crate => records.GetData<IRewardData>(crate.gachaId) is TimerGachaRewardData
                ? "the free crate"
                : "crates",
            VantorCollectCurrencyFromVideoAdAction => "commercials",
            ClaimSocialRewardAction => "visits to our pages",
            VantorEventClaimRewardAction => "the fair",
            ClaimMessageQueueAction => Inbox,
            PurchaseNonPremiumProductAction => Store,
            PurchaseCardAction => "single cards",
            BuyMissingCurrencyAction => "what upgrades lack",
            UpgradeAction => "upgrades",
            _ => null,
        };
}
