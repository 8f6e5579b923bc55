using System.Globalization;
using Tessaro.Core;

namespace Vantor.Play;

/// <summary>Prints each action of the player with the balances after it. Payouts of schemes are left out.</summary>
internal sealed class Journal(DateTime start)
{
    private static readonly string[] Currencies = [CurrencyIds.Cash, CurrencyIds.Beer, CurrencyIds.Eggs];

    private (string Scheme, int Count, string Balances) customers;

    public void Follow(Loader game) => game.Services.actionManager.onActionRun += action => Note(game, action);

    private void Write(Loader game, string what)
    {
        WriteCustomers(game);
        WriteLine(what, Balances(game));
    }

    private void Note(Loader game, IAction action)
    {
        if (action is VantorIncrementBusinessProgressionAction bought)
        {
            if (customers.Scheme != bought.businessId)
                WriteCustomers(game);
            customers = (bought.businessId, customers.Count + bought.count, Balances(game));
        }
        else if (Describe(game, action) is { } what)
            Write(game, what);
    }

    private string? Describe(Loader game, IAction action) =>
        action switch
        {
            BuyBusinessAction buy => $"buys {Name(game, buy.businessId)}",
            AutomateBusinessAction automate => $"automates {Name(game, automate.businessId)}",
            UpgradeAction upgrade => $"upgrades {Name(game, upgrade.upgradeableId)}",
            VantorClaimBreakpointAction reached =>
                $"reaches breakpoint {reached.breakpointLevel} of {Name(game, reached.businessId)}{Paid(game, reached.rewards)}",
            VantorClaimGoalAction goal => $"claims \"{Name(game, goal.goalId)}\"{Paid(game, goal.rewards)}",
            OpenVantorGachaAction crate => $"opens {Name(game, crate.gachaId)}{Paid(game, crate.rewards)}",
            VantorAscendAction fire => $"burns {fire.seasonId} down{Paid(game, fire.rewards)}",
            _ => null,
        };

    private void WriteCustomers(Loader game)
    {
        if (customers.Count > 0)
            WriteLine($"buys customers for {Name(game, customers.Scheme)}: {customers.Count}", customers.Balances);
        customers = default;
    }

    private void WriteLine(string what, string balances) =>
        Console.WriteLine(
            $"{(DeviceTime.UtcNow - start).ToString(@"d\.hh\:mm\:ss", CultureInfo.InvariantCulture)}  {what}  [{balances}]"
        );

    private static string Balances(Loader game) =>
        string.Join(
            ", ",
            Currencies.Select(id => $"{Name(game, id)} {Amount(game.Services.currencyManager.GetCurrencyAmount(id))}")
        );

    private static string Paid(Loader game, Dictionary<string, CurrencyAnalyticsData> rewards) =>
        rewards.Count == 0
            ? ""
            : " for " + string.Join(", ", rewards.Select(reward => $"{Amount(reward.Value.delta)} {Name(game, reward.Key)}"));

    private static string Amount(double amount) => amount.ToString("G6", CultureInfo.InvariantCulture);

    private static string Name(Loader game, string id) =>
        game.Services.dataManager.HasData<IVantorStaticData>(id)
            ? game.Services.dataManager.GetData<IVantorStaticData>(id).dataName
            : id;
}
