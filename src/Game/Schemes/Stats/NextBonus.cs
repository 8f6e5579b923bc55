using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What a scheme gets with its next bonus. It may be worth many times its customers, so the player has to know before choosing
/// where the next ones go.
/// </summary>
internal sealed class NextBonus(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>For a scheme with every bonus, which takes no more customers.</summary>
    public static readonly LocalizableString Full = new("Scheme.bonus.full");

    private static readonly LocalizableString Next = new("Scheme.bonus.next");

    private readonly ModifierData modifier = ModifierOf(season, scheme);

    /// <summary>How many more customers it takes. 0 for a scheme with every bonus.</summary>
    public int MissingCustomers =>
        scheme.businessSavedData.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - Customers;

    /// <summary>What the missing customers and the bonus bring in a second, together.</summary>
    public double Gain => GetGain(MissingCustomers);

    /// <summary>What it pays at once, if it pays what customers cost.</summary>
    public double Cash =>
        GoalReward.GetCurrencyId(Reward) == scheme.businessBalanceData.progressionCurrencyId
            ? GoalReward.GetAmount(Reward, services, IncomeGrowth)
            : 0;

    /// <summary>Whether it pays what wins the fair's prizes.</summary>
    public bool PaysTickets =>
        services.screenController.content.vantorEvent is { eventData.milestoneCurrencyId: var tickets }
        && GoalReward.GetCurrencyId(Reward) == tickets;

    /// <summary>How much it pays, for its picture.</summary>
    public string Count => GoalReward.Count(Reward, services, IncomeGrowth);

    private int Customers => scheme.businessSavedData.progression;

    /// <summary>Null for a scheme with every bonus.</summary>
    private IBreakpointData? Record =>
        scheme.breakpointSequence.breakpoints.ElementAtOrDefault(scheme.businessSavedData.breakpointLevel)?.breakpointData;

    private IRewardData? Reward =>
        Record is { rewardId: { Length: > 0 } id } ? services.dataManager.GetData<IRewardData>(id) : null;

    /// <summary>What all schemes will earn with it, as a multiple of what they earn now.</summary>
    private double IncomeGrowth =>
        scheme.businessSavedData.isAutomated && AutomatedIncome.PerSecond(season.businesses) is > 0 and var income
            ? 1 + Gain / income
            : 1;

    /// <summary>What each bonus of the scheme makes stronger.</summary>
    public static ModifierData ModifierOf(ISeason season, IBusiness scheme) =>
        season.seasonData.businessSeasonDatas.First(entry => entry.businessId == scheme.businessData.id).modifierDatas[0];

    /// <summary>What so many more customers bring in a second, with every bonus that they reach.</summary>
    public double GetGain(int customers)
    {
        var (now, then) = GetAmounts(customers);
        var growth = now > 0 ? then / now : 1;
        return scheme.payoutCurrencyPerSecond * ((double)(Customers + customers) / Customers * growth - 1);
    }

    public string Describe()
    {
        if (Record is null)
            return Full;

        var gains = new[] { DescribeMultiplier(), GoalReward.Describe(Reward, services, IncomeGrowth) };
        return Next.FormatLocalized(string.Join("<br>", gains.OfType<string>()));
    }

    /// <summary>The small picture of what it pays, if it pays anything.</summary>
    /// <param name="cards">For any card: a face would be too small for the bar.</param>
    public Picture? GetIcon(Picture cards) => Reward is { } reward ? GoalReward.GetIcon(reward, services) ?? cards : null;

    private (double Now, double Then) GetAmounts(int customers)
    {
        var saved = scheme.businessSavedData;
        return (
            modifier.GetAmount(saved.breakpointLevel),
            modifier.GetAmount(saved.GetBreakpointLevelWith(customers, scheme.breakpointSequence))
        );
    }

    private string? DescribeMultiplier()
    {
        var (now, then) = GetAmounts(MissingCustomers);
        return now == then
            ? null
            : $"{services.shared.GetLocalizedPowerLoc(modifier.modifierCategory)} {SchemeBreakpointEffectView.GetMultiplierText(modifier.modifierType, then, now)}";
    }
}
