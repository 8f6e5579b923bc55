/*
 * Keeps a second account of a game's money, worked out from its actions, and compares it with what
 * the game shows. Follow hooks into a game before its content loads; from then on Note books each
 * action that has run, and Check compares the totals. A separate copy of the totals is taken
 * whenever a batch is sent and the server is said to have got it. That copy outlives the game, so
 * the next game followed by the same ledger can be held to it when it loads.
 */
namespace Vantor.Play;

/// <summary>Adds up the balance changes that actions report, and remembers the totals that have reached the server.</summary>
internal sealed class Ledger(Func<bool> hasReachedServer)
{
    private Dictionary<string, double> balances = [];
    private Dictionary<string, double> known = [];

    /// <summary>Starts to track a game that hasn't loaded its content yet.</summary>
    public void Follow(Loader game) =>
        game.onGameCreated += logic =>
            logic.onContentLoadReceived += () =>
            {
                Begin(game.Services.currencyManager.GetAllCurrencies());
                game.Services.actionManager.onActionRun += action => Note(game, action);
                game.Services.actionManager.onQueueSent += _ =>
                {
                    // Copies the dictionary, since later actions change the running totals in
                    // place and mustn't touch what the server is known to have.
                    if (hasReachedServer())
                        known = new(balances);
                };
            };

    public void Check(Loader game)
    {
        foreach (var currency in game.Services.currencyManager.GetAllCurrencies())
            Compare(currency, balances.GetValueOrDefault(currency.currencyData.id), 1e-6);
    }

    /// <summary>A game that has just loaded must have the server's balances, apart from fractions.</summary>
    private void Begin(ICurrency[] currencies)
    {
        // The first game has nothing to be compared with, so its balances are taken as they come.
        if (known.Count > 0)
            foreach (var currency in currencies)
                Compare(currency, known.GetValueOrDefault(currency.currencyData.id), 1);

        // Starts again from the loaded amounts, not the expected ones; otherwise a fraction
        // dropped on loading would break the much stricter comparison in Check.
        balances = currencies.ToDictionary(currency => currency.currencyData.id, currency => currency.Get());
        known = new(balances);
    }

    private static void Compare(ICurrency currency, double expected, double tolerance)
    {
        var amount = currency.Get();
        Assert.True(amount >= 0 && double.IsFinite(amount), $"The player has {amount} of {currency.currencyData.id}.");
        // The relative part makes room for rounding in large sums: for an expected 1e12 it allows
        // 1000 on top of the fixed tolerance.
        Assert.True(
            Math.Abs(amount - expected) <= tolerance + Math.Abs(expected) * 1e-9,
            $"The player has {amount} of {currency.currencyData.id}, the actions add up to {expected}."
        );
    }

    private void Note(Loader game, IAction action)
    {
        // Actions without a case are taken to leave the balances alone, so a new action that moves
        // money needs one here, or the next Check fails.
        switch (action)
        {
            case BeginSeasonAction:
                // Sets the amount instead of adding to it, because cash from the last season
                // doesn't carry over. Other currencies keep their totals.
                balances[CurrencyIds.Cash] = game.Logic.content!.currentSeason!.seasonData.startCurrencyAmount;
                break;
            case BuyBusinessAction buy:
                Add(CurrencyIds.Cash, -buy.delta);
                break;
            case AutomateBusinessAction automate:
                Add(CurrencyIds.Cash, -automate.delta);
                break;
            case VantorIncrementBusinessProgressionAction customers:
                Add(CurrencyIds.Cash, -customers.delta);
                break;
            case VantorCollectFromBusinessAction collect:
                Add(CurrencyIds.Cash, collect.delta);
                break;
            case UpgradeAction upgrade:
                NoteCosts(game.Services.currencyManager.GetVantorCurrency(upgrade.upgradeableId));
                break;
            case VantorClaimBreakpointAction claim:
                Add(claim.rewards);
                break;
            case VantorClaimGoalAction claim:
                Add(claim.rewards);
                break;
            case OpenVantorGachaAction crate:
                Add(crate.rewards);
                break;
            case VantorAscendAction fire:
                Add(fire.rewards);
                break;
        }
    }

    private void NoteCosts(VantorCurrency card)
    {
        // The action has already run, so the price stands under the level before: after a rise
        // from 3 to 4 the costs are those of level 3.
        foreach (var cost in card.GetLevelUpgradeData(card.currentLevel - 1)!.upgradeRequirements)
            Add(cost.requirementId, -cost.requiredAmount);
    }

    private void Add(Dictionary<string, CurrencyAnalyticsData> rewards)
    {
        foreach (var (currencyId, reward) in rewards)
            Add(currencyId, reward.delta);
    }

    private void Add(string currencyId, double delta) => balances[currencyId] = balances.GetValueOrDefault(currencyId) + delta;
}
