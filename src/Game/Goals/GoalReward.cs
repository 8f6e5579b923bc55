using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Says what a goal pays, such as "Reward: 40 Beer".</summary>
public static class GoalReward
{
    private static readonly LocalizableString Money = new("Goal.reward.money");
    private static readonly LocalizableString Card = new("Goal.reward.card");
    private static readonly LocalizableString Cards = new("Goal.reward.cards");
    private static readonly LocalizableString Crate = new("Goal.reward.crate");

    public static string? Describe(IRewardData? reward, ScreenServices services) =>
        reward is VantorGachaRewardData crate ? Crate.FormatLocalized(new LocalizableString($"{crate.id}.name"))
        : GetCurrencyId(reward) is { } id ? Describe(id, Format(reward, services), services)
        : null;

    /// <summary>The currency or card that it pays; null for a crate.</summary>
    public static string? GetCurrencyId(IRewardData? reward) =>
        reward switch
        {
            DynamicCurrencyRewardData income => income.currencyId,
            CurrencyRewardData currency => currency.currencyId,
            BundleRewardData { rewards: [var mainPrize, ..] } => mainPrize.rewardId,
            _ => null,
        };

    /// <summary>The greatest that it can be; 0 for a crate.</summary>
    private static double GetAmount(IRewardData? reward, ScreenServices services) =>
        reward switch
        {
            DynamicCurrencyRewardData income => income.GetAmount(services.userData, services.dataManager, services.economy),
            IRangeRewardData range => range.max,
            BundleRewardData { rewards: [var mainPrize, ..] } => mainPrize.amount,
            _ => 0,
        };

    /// <summary>A number, or such as "1–2" where luck decides.</summary>
    private static string Format(IRewardData? reward, ScreenServices services)
    {
        var greatest = NumberFormatter.FormatDouble(GetAmount(reward, services));
        return reward is IRangeRewardData range && range.min < range.max
            ? $"{NumberFormatter.FormatDouble(range.min)}–{greatest}"
            : greatest;
    }

    private static string Describe(string currencyId, string number, ScreenServices services) =>
        !services.currencyManager.IsVantorCurrency(currencyId)
            ? Money.FormatLocalized(number, services.viewDataManager.OfCurrency(currencyId).localizedName)
            : (number == "1" ? Card : Cards).FormatLocalized(number, services.viewDataManager.OfCard(currencyId).localizedName);
}
