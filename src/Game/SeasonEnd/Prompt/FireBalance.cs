using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What burns with a season, what stays and what the fire gives, and the goals that would be a pity.</summary>
internal sealed class FireBalance(ISeason season, ScreenServices services)
{
    private static readonly LocalizableString Burns = new("SeasonEnd.burns");
    private static readonly LocalizableString Stays = new("SeasonEnd.stays");
    private static readonly LocalizableString StaysWithOneEgg = new("SeasonEnd.stays.oneEgg");
    private static readonly LocalizableString Brings = new("SeasonEnd.brings");
    private static readonly LocalizableString DoneGoal = new("SeasonEnd.doneGoal");
    private static readonly LocalizableString DoneGoals = new("SeasonEnd.doneGoals");
    private static readonly LocalizableString PayableGoal = new("SeasonEnd.payableGoal");

    public string Describe()
    {
        var open = season.businesses.Where(scheme => scheme.businessSavedData.isPurchased);
        var cards = services.currencyManager.GetAllVantorCurrencies().Count(card => card.isUnlocked);
        var eggs = Amount(CurrencyIds.Eggs);
        var burns = Burns.FormatLocalized(open.Sum(scheme => scheme.businessSavedData.progression));
        var stays = (eggs is "1" ? StaysWithOneEgg : Stays).FormatLocalized(cards, Amount(CurrencyIds.Beer), eggs);
        return string.Join("<br>", new[] { burns, stays, DescribeLoot(), DescribeGoals() }.OfType<string>());
    }

    private string? DescribeLoot() =>
        services.GetPowerInfo(Economy.CATEGORY_ASCENSION_POWER) is { rewardIdsCurrent: [var eggs, ..] loot }
            ? Brings.FormatLocalized(services.LeastCards(loot), services.LeastOf(eggs))
            : null;

    private string? DescribeGoals()
    {
        var goals = season.goals.OfType<IGoal>().ToArray();
        return Array.FindAll(goals, goal => goal.canClaim) switch
        {
            [] => Array.Find(goals, IsPayable) is { } payable ? PayableGoal.FormatLocalized(Name(payable)) : null,
            [var done] => DoneGoal.FormatLocalized(Name(done)),
            var done => DoneGoals.FormatLocalized(done.Length),
        };
    }

    /// <summary>Whether the cash, which burns anyway, is enough for the rest of the goal.</summary>
    private bool IsPayable(IGoal goal)
    {
        var cash = services.currencyManager.GetCurrencyAmount(CurrencyIds.Cash);
        var rest = goal.targetProgression - goal.goalSequenceSavedData.progression;
        return goal.goalData switch
        {
            GetCustomersForSpecificBusinessGoalData data => season.GetBusiness(data.businessId) is var scheme
                && scheme.businessSavedData.isPurchased
                && services.economy.GetIncrementProgressionCost((int)Math.Ceiling(rest), scheme, true) <= cash,
            SpendCurrencyGoalData { currencyId: CurrencyIds.Cash } => rest <= cash,
            _ => false,
        };
    }

    private string Name(IGoal goal) => GoalDescription.Describe(goal, services.viewDataManager);

    private string Amount(string currencyId) =>
        NumberFormatter.FormatBalance(services.currencyManager.GetCurrencyAmount(currencyId));
}
