using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Says what a goal or a bonus pays: "Reward: 40 Beer", or a small picture with the number beside it.</summary>
public static class GoalReward
{
    private static readonly LocalizableString Money = new("Goal.reward.money");
    private static readonly LocalizableString Card = new("Goal.reward.card");
    private static readonly LocalizableString Cards = new("Goal.reward.cards");
    private static readonly LocalizableString AnyCards = new("Goal.reward.anyCards");
    private static readonly LocalizableString Crate = new("Goal.reward.crate");

    /// <param name="incomeGrowth">by how much more the schemes earn when it pays, which pays minutes of their income</param>
    public static string? Describe(IRewardData? reward, ScreenServices services, double incomeGrowth = 1) =>
        reward is VantorGachaRewardData crate ? Crate.FormatLocalized(new LocalizableString($"{crate.id}.name"))
        : reward is RarityCurrencyRewardData ? AnyCards.FormatLocalized(Format(reward, services, incomeGrowth))
        : GetCurrencyId(reward) is { } id ? Describe(id, Format(reward, services, incomeGrowth), services)
        : null;

    /// <summary>The number for its picture. A single thing needs none.</summary>
    public static string Count(IRewardData? reward, ScreenServices services, double incomeGrowth = 1) =>
        GetAmount(reward, services, incomeGrowth) > 1 ? Format(reward, services, incomeGrowth, 0, 1) : "";

    /// <summary>Its small picture; null for a card, which shows as a card.</summary>
    public static Picture? GetIcon(IRewardData reward, ScreenServices services) =>
        reward is VantorGachaRewardData crate ? services.viewDataManager.OfCrate(crate.id).goalIconSprite
        : GetCurrencyId(reward) is { } id && !services.currencyManager.IsVantorCurrency(id)
            ? services.viewDataManager.OfCurrency(id).goalIconSprite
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
    public static double GetAmount(IRewardData? reward, ScreenServices services, double incomeGrowth = 1) =>
        reward switch
        {
            DynamicCurrencyRewardData income => income.GetAmount(services.userData, services.dataManager, services.economy)
                * incomeGrowth,
            IRangeRewardData range => range.max,
            BundleRewardData { rewards: [var mainPrize, ..] } => mainPrize.amount,
            _ => 0,
        };

    /// <summary>A number, or such as "1–2" where luck decides.</summary>
    private static string Format(
        IRewardData? reward,
        ScreenServices services,
        double incomeGrowth,
        int leastDecimals = 2,
        int mostDecimals = 2
    )
    {
        var greatest = Write(GetAmount(reward, services, incomeGrowth));
        return reward is IRangeRewardData range && range.min < range.max ? $"{Write(range.min)}–{greatest}" : greatest;

        string Write(double amount) => NumberFormatter.FormatDouble(amount, leastDecimals, mostDecimals);
    }

    private static string Describe(string currencyId, string number, ScreenServices services) =>
        !services.currencyManager.IsVantorCurrency(currencyId)
            ? Money.FormatLocalized(number, services.viewDataManager.OfCurrency(currencyId).localizedName)
            : (number == "1" ? Card : Cards).FormatLocalized(number, services.viewDataManager.OfCard(currencyId).localizedName);
}
