using System.Globalization;
using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What a goal's tile says: the task, and how far the player is.</summary>
public static class GoalDescription
{
    /// <summary>From here on, a number would have five digits.</summary>
    private const double LeastShortenedTarget = 9999.5;

    private static readonly LocalizableString PaidByGoal = new("Scheme.missingCard.goal");
    private static readonly LocalizableString PaidByLaterGoal = new("Scheme.missingCard.laterGoal");

    public static string Describe(IGoal goal, ViewDataManager views)
    {
        var kind = GoalViewData.Of(goal, views);
        var text =
            CardKindOf(goal) is VantorCurrencyType.All ? kind.goalAltDescriptionLocId
            : goal.targetProgression == 1 ? kind.goalSingleDescriptionLocId
            : null;
        return (text ?? kind.goalDescriptionLocId).FormatLocalized(ArgumentsOf(goal, views));
    }

    /// <summary>Tells a player who doesn't know how to go about the task.</summary>
    public static string Hint(IGoal goal, ViewDataManager views) =>
        GoalViewData.Of(goal, views).goalHintLocId.FormatLocalized(ArgumentsOf(goal, views));

    /// <summary>Null if the season has no goal for this card, or if it is done.</summary>
    public static string? OfGoalThatPays(string cardId, ScreenServices services)
    {
        var (season, views) = (services.screenController.content.currentSeason!, services.viewDataManager);
        var cardName = views.OfCard(cardId).localizedName;
        if (Array.Find(season.goals, goal => goal is not null && Pays(goal.goalData)) is { } open)
            return PaidByGoal.FormatLocalized(Describe(open, views), cardName);

        var later = season
            .seasonSavedData.goalSequenceSavedData.Zip(season.seasonData.goalDataSequences)
            .SelectMany(slot => slot.Second.goalIds.Skip(slot.First.goalIndex));
        return later.Any(id => Pays(services.dataManager.GetData<IGoalData>(id)))
            ? PaidByLaterGoal.FormatLocalized(cardName)
            : null;

        bool Pays(IGoalData goal) =>
            goal.rewardId is { Length: > 0 } id
            && GoalReward.GetCurrencyId(services.dataManager.GetData<IRewardData>(id)) == cardId;
    }

    /// <summary>The scheme that the task is about, or null.</summary>
    public static string? SchemeOf(IGoal goal) =>
        goal.goalData switch
        {
            AutomateSpecificBusinessGoalData data => data.businessId,
            BuySpecificBusinessGoalData data => data.businessId,
            CollectFromSpecificBusinessGoalData data => data.businessId,
            GetCustomersForSpecificBusinessGoalData data => data.businessId,
            _ => null,
        };

    /// <summary>The numbers, such as "3/5", and the share of the bar that is filled.</summary>
    public static (string Numbers, float Share) Progress(IGoal goal)
    {
        var target = goal.targetProgression;
        if (goal is not GetUpgradesForSpecificCurrencyGoal card)
        {
            var shown = Math.Clamp(goal.goalSequenceSavedData.progression, 0, Math.Max(0, target));
            return (Numbers(shown, target), goal.normalizedProgress);
        }

        // Players count levels from 1, and a card that they lack has none.
        var level = card.isCurrencyUnlocked ? card.upgradeableCurrencyLevel + 1 : 0;
        return (Numbers(level, target + 1), (float)(level / (target + 1)));
    }

    public static string Numbers(double shown, double target) =>
        target < LeastShortenedTarget
            ? $"{Plain(Math.Round(shown))}/{Plain(Math.Round(target))}"
            : $"{NumberFormatter.FormatDouble(shown)}/{NumberFormatter.FormatDouble(target)}";

    internal static NotImplementedException UnknownKind(IGoal goal) => new($"Invalid Goal type of {goal.GetType().Name}");

    private static string[] ArgumentsOf(IGoal goal, ViewDataManager views)
    {
        var target = Plain(goal.targetProgression);
        var shortTarget = NumberFormatter.FormatDouble(goal.targetProgression);
        var unbrokenTarget = $"<nobr>{shortTarget}</nobr>";
        return (goal, goal.goalData) switch
        {
            (AutomateBusinessesGoal or GetTotalCustomersGoal or HitBreakpointsGoal or UpgradeAnyCurrencyGoal, _) => [target],
            (GetCustomersForAllBusinessesGoal all, _) => [Plain(all.amount)],
            (GetCustomersForBusinessesGoal some, _) => [target, Plain(some.amount)],
            (_, AutomateSpecificBusinessGoalData or BuySpecificBusinessGoalData) => [SchemeName()],
            (_, CollectFromSpecificBusinessGoalData or GetCustomersForSpecificBusinessGoalData) => [target, SchemeName()],
            (_, CollectCurrencyGoalData data) => [unbrokenTarget, views.OfCurrency(data.currencyId).localizedName],
            (_, SpendCurrencyGoalData data) => [unbrokenTarget, views.OfCurrency(data.currencyId).localizedName],
            (_, CollectCurrenciesOfRarityGoalData data) => [shortTarget, views.OfRarity(data.rarityId).rarityNameLocId],
            (_, GetUpgradesForSpecificCurrencyGoalData data) =>
            [
                Plain(goal.targetProgression + 1),
                views.OfCard(data.currencyId).localizedShortName,
            ],
            _ when CardKindOf(goal) is { } kind => [unbrokenTarget, $"{kind}"],
            _ => throw UnknownKind(goal),
        };

        string SchemeName() => views.OfScheme(SchemeOf(goal)!).localizedShortName;
    }

    private static VantorCurrencyType? CardKindOf(IGoal goal) =>
        goal.goalData switch
        {
            VantorCollectCurrencyOfTypeGoalData collect => collect.currencyType,
            VantorUpgradeCurrencyOfTypeGoalData upgrade => upgrade.currencyType,
            _ => null,
        };

    private static string Plain(double number) => number.ToString("0.##", CultureInfo.InvariantCulture);
}
