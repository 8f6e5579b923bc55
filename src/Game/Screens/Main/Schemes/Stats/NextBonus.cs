using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What a scheme gets with its next bonus. It may be worth many times its customers, so the player has to know before choosing
/// where the next ones go.
/// </summary>
internal static class NextBonus
{
    private static readonly LocalizableString Next = new("Scheme.bonus.next");
    private static readonly LocalizableString Full = new("Scheme.bonus.full");

    public static string Describe(ISeason season, IBusiness scheme, ScreenServices services)
    {
        if (Find(scheme) is not { } bonus)
            return Full;

        var gains = new[]
        {
            DescribeMultiplier(season, scheme, services),
            GoalReward.Describe(RewardOf(bonus, services), services),
        };
        return Next.FormatLocalized(bonus.progressAmount, string.Join("<br>", gains.OfType<string>()));
    }

    /// <summary>The small picture of what it pays, if it pays anything.</summary>
    public static Picture? GetIcon(IBusiness scheme, ScreenServices services) =>
        Find(scheme) is { } bonus && RewardOf(bonus, services) is { } reward ? GoalReward.GetIcon(reward, services) : null;

    private static IBreakpointData? Find(IBusiness scheme)
    {
        var (bonuses, reached) = (scheme.breakpointSequence.breakpoints, scheme.businessSavedData.breakpointLevel);
        return bonuses.ElementAtOrDefault(reached)?.breakpointData;
    }

    private static IRewardData? RewardOf(IBreakpointData bonus, ScreenServices services) =>
        string.IsNullOrEmpty(bonus.rewardId) ? null : services.dataManager.GetData<IRewardData>(bonus.rewardId);

    private static string? DescribeMultiplier(ISeason season, IBusiness scheme, ScreenServices services)
    {
        var modifier = season
            .seasonData.businessSeasonDatas.First(entry => entry.businessId == scheme.businessData.id)
            .modifierDatas[0];
        var reached = scheme.businessSavedData.breakpointLevel;
        var (now, then) = (modifier.GetAmount(reached), modifier.GetAmount(reached + 1));
        return now == then
            ? null
            : $"{services.shared.GetLocalizedPowerLoc(modifier.modifierCategory)} {SchemeBreakpointEffectView.GetMultiplierText(modifier.modifierType, then, now)}";
    }
}
