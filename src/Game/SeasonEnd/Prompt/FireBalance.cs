using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What burns with a season and what stays, and the goal that would be a pity.</summary>
internal static class FireBalance
{
    /// <summary>A goal that is less far will hardly keep the player.</summary>
    private const float NearlyDone = 0.6f;

    private static readonly LocalizableString Burns = new("SeasonEnd.burns");
    private static readonly LocalizableString Stays = new("SeasonEnd.stays");
    private static readonly LocalizableString OpenGoal = new("SeasonEnd.openGoal");
    private static readonly LocalizableString DoneGoal = new("SeasonEnd.doneGoal");

    public static string Describe(ISeason season, ScreenServices services)
    {
        var (currencies, open) = (
            services.currencyManager,
            season.businesses.Where(scheme => scheme.businessSavedData.isPurchased)
        );
        var cards = currencies.GetAllVantorCurrencies().Count(card => card.isUnlocked);
        var burns = Burns.FormatLocalized(Amount(CurrencyIds.Cash), open.Sum(scheme => scheme.businessSavedData.progression));
        var stays = Stays.FormatLocalized(cards, Amount(CurrencyIds.Beer), Amount(CurrencyIds.Eggs));
        var goal = ((Episode)season).goals.OfType<IGoal>().MaxBy(goal => goal.normalizedProgress);
        return goal?.normalizedProgress >= NearlyDone ? $"{burns}<br>{stays}<br>{Warning(goal)}" : $"{burns}<br>{stays}";

        string Warning(IGoal goal) =>
            (goal.canClaim ? DoneGoal : OpenGoal).FormatLocalized(GoalDescription.Describe(goal, services.viewDataManager));

        string Amount(string currencyId) => NumberFormatter.FormatBalance(currencies.GetCurrencyAmount(currencyId));
    }
}
