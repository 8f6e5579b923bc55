/*
 * Runs each queued action at once, keeps it in Actions and adds its effect on each currency to
 * Totals. Most amounts come from the fields the action holds after Do, while the price of an
 * upgrade is looked up beforehand. Spending counts as negative and income as positive, so a total
 * is a net change. Kinds of action that are not recognised still run and are listed, but add
 * nothing to the totals.
 */
namespace Vantor.Tests;

/// <summary>Runs actions and adds up, for each currency, what they say they changed.</summary>
internal sealed class Journal(TestGame game) : IActionManager
{
    public List<IAction> Actions { get; } = [];

    public Dictionary<string, double> Totals { get; } = [];

    public void Load(IUserData userData, Action<IActionManager>? callback) { }

    public void Cleanup() { }

    public void QueueAction(IAction action)
    {
        Actions.Add(action);
        // The price has to be read before Do, since the upgrade can move currentLevel on and the
        // lookup would then give another level's price.
        var upgraded = action is UpgradeAction upgrade ? game.Currencies.GetVantorCurrency(upgrade.upgradeableId) : null;
        var costs = upgraded?.GetLevelUpgradeData(upgraded.currentLevel);
        action.Do();

        foreach (var cost in costs?.upgradeRequirements ?? [])
            Note(cost.requirementId, -cost.requiredAmount);
        NoteFields(action);
    }

    private void NoteFields(IAction action)
    {
        switch (action)
        {
            case BuyBusinessAction buy:
                Note("Cash", -buy.delta);
                break;
            case AutomateBusinessAction automate:
                Note("Cash", -automate.delta);
                break;
            case VantorIncrementBusinessProgressionAction increment:
                Note("Cash", -increment.delta);
                break;
            case VantorCollectFromBusinessAction collect:
                Note("Cash", collect.delta);
                break;
            case VantorClaimBreakpointAction claim:
                Note(claim.rewards);
                break;
            case OpenVantorGachaAction crate:
                Note(crate.rewards);
                break;
        }
    }

    private void Note(Dictionary<string, CurrencyAnalyticsData> rewards)
    {
        foreach (var (currencyId, reward) in rewards)
            Note(currencyId, reward.delta);
    }

    private void Note(string currencyId, double difference) =>
        Totals[currencyId] = Totals.GetValueOrDefault(currencyId) + difference;
}
