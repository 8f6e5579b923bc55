using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What a scheme gets with its next bonus. It may be worth many times its customers, so the player has to know before choosing
/// where the next ones go.
/// </summary>
internal static class NextBonus
{
    /// <summary>For a scheme with every bonus, which takes no more customers.</summary>
    public static readonly LocalizableString Full = new("Scheme.bonus.full");

    private static readonly LocalizableString Next = new("Scheme.bonus.next");

    public static string Describe(ISeason season, IBusiness scheme, ScreenServices services)
    {
        if (Find(scheme) is not { } bonus)
            return Full;

        var gains = new[]
        {
            DescribeMultiplier(season, scheme, services),
            GoalReward.Describe(
                RewardOf(bonus, services),
                services,
                CustomerValue.GetIncomeGrowth(season, scheme, services.economy)
            ),
        };
        return Next.FormatLocalized(bonus.progressAmount, string.Join("<br>", gains.OfType<string>()));
    }

    /// <summary>The small picture of what it pays, if it pays anything.</summary>
    /// <param name="anyCards">Stands for cards that only luck will name.</param>
    public static Picture? GetIcon(IBusiness scheme, Picture anyCards, ScreenServices services) =>
        Find(scheme) is not { } bonus || RewardOf(bonus, services) is not { } reward ? null
        : reward is RarityCurrencyRewardData ? anyCards
        : GoalReward.GetIcon(reward, services) ?? services.viewDataManager.OfCard(GoalReward.GetCurrencyId(reward)!).spriteSmall;

    /// <summary>How much it pays, for its picture.</summary>
    public static string Count(ISeason season, IBusiness scheme, ScreenServices services) =>
        Find(scheme) is { } bonus
            ? GoalReward.Count(
                RewardOf(bonus, services),
                services,
                CustomerValue.GetIncomeGrowth(season, scheme, services.economy)
            )
            : "";

    public static double GetCash(ISeason season, IBusiness scheme, ScreenServices services) =>
        Find(scheme) is { } bonus
        && RewardOf(bonus, services) is var reward
        && GoalReward.GetCurrencyId(reward) == scheme.businessBalanceData.progressionCurrencyId
            ? GoalReward.GetAmount(reward, services, CustomerValue.GetIncomeGrowth(season, scheme, services.economy))
            : 0;

    /// <summary>By how much the payout of each customer grows.</summary>
    public static double GetGrowth(ISeason season, IBusiness scheme)
    {
        var (now, then) = GetAmounts(ModifierOf(season, scheme), scheme);
        return now > 0 ? then / now : 1;
    }

    /// <summary>What each bonus of the scheme makes stronger.</summary>
    public static ModifierData ModifierOf(ISeason season, IBusiness scheme) =>
        season.seasonData.businessSeasonDatas.First(entry => entry.businessId == scheme.businessData.id).modifierDatas[0];

    private static IBreakpointData? Find(IBusiness scheme)
    {
        var (bonuses, reached) = (scheme.breakpointSequence.breakpoints, scheme.businessSavedData.breakpointLevel);
        return bonuses.ElementAtOrDefault(reached)?.breakpointData;
    }

    private static IRewardData? RewardOf(IBreakpointData bonus, ScreenServices services) =>
        string.IsNullOrEmpty(bonus.rewardId) ? null : services.dataManager.GetData<IRewardData>(bonus.rewardId);

    private static string? DescribeMultiplier(ISeason season, IBusiness scheme, ScreenServices services)
    {
        var modifier = ModifierOf(season, scheme);
        var (now, then) = GetAmounts(modifier, scheme);
        return now == then
            ? null
            : $"{services.shared.GetLocalizedPowerLoc(modifier.modifierCategory)} {SchemeBreakpointEffectView.GetMultiplierText(modifier.modifierType, then, now)}";
    }

    private static (double Now, double Then) GetAmounts(ModifierData modifier, IBusiness scheme)
    {
        var reached = scheme.businessSavedData.breakpointLevel;
        return (modifier.GetAmount(reached), modifier.GetAmount(reached + 1));
    }
}
