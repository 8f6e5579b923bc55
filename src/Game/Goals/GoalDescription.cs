using System.Globalization;
using Tessaro.Core;

namespace Vantor;

/// <summary>What a goal's tile says: the task, and how far the player is.</summary>
public static class GoalDescription
{
    /// <summary>From here on, a number would have five digits.</summary>
    private const double LeastShortenedTarget = 9999.5;

    /// <summary>Two numbers with so many letters touch the tile's pictures.</summary>
    private const int TooManyLetters = 12;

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
    /// <param name="isBrief">Keeps three digits of each number, for numbers that would not fit otherwise.</param>
    public static (string Numbers, float Share) Progress(IGoal goal, bool isBrief)
    {
        var target = goal.targetProgression;
        var shown = Math.Clamp(goal.goalSequenceSavedData.progression, 0, Math.Max(0, target));
        if (goal is not GetUpgradesForSpecificCurrencyGoal card)
            return (Numbers(shown, target, isBrief), goal.normalizedProgress);

        // Players count levels from 1, and a card that they lack has none.
        var level = card.isCurrencyUnlocked ? card.upgradeableCurrencyLevel + 1 : 0;
        return (Numbers(level, target + 1, isBrief), (float)(level / (target + 1)));
    }

    public static string Numbers(double shown, double target, bool isBrief)
    {
        if (target < LeastShortenedTarget)
        {
            var (now, goal) = (Math.Round(shown), Math.Round(target));
            return $"{Plain(now == goal && shown < target ? now - 1 : now)}/{Plain(goal)}"; // not there before the goal is done
        }

        if (shown < 1000)
            shown = 0; // "386/218 K" would read as more than enough
        return isBrief ? BriefNumbers(shown, target) : $"{NumberFormatter.FormatBalance(shown)}/{Target(target)}";
    }

    /// <summary>
    /// Written the same way wherever it stands: three digits of a large number, rounded up so that the player isn't there
    /// before the goal is done.
    /// </summary>
    public static string Target(double target)
    {
        if (target < LeastShortenedTarget)
            return NumberFormatter.FormatDouble(target, 0, 2);

        var lastDigit = Math.Pow(10, Math.Floor(Math.Log10(target)) - 2);
        return Brief(Math.Ceiling(Math.Round(target / lastDigit, 6)) * lastDigit);
    }

    internal static NotImplementedException UnknownKind(IGoal goal) => new($"Invalid Goal type of {goal.GetType().Name}");

    private static string[] ArgumentsOf(IGoal goal, ViewDataManager views)
    {
        var target = Plain(goal.targetProgression);
        var shortTarget = Target(goal.targetProgression);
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
            _ when CardKindOf(goal) is { } kind => [unbrokenTarget, $"{kind}".ToUpperInvariant()], // as the cards say it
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

    /// <summary>
    /// Such as "13.3 K/500 K". Where that doesn't fit, the first number loses its decimals, as in "5 B/2.03 T". If both have the same
    /// unit or are still too long, it is counted in the second's, as in "53.24/77.5 ab".
    /// </summary>
    private static string BriefNumbers(double shown, double target)
    {
        var (now, goal) = (Brief(shown), Target(target));
        var room = goal[^2] is ' ' ? TooManyLetters - goal.Length : 0; // beside a unit of two letters, only some numbers would fit
        if (now.Length < room)
            return $"{now}/{goal}";

        var (number, unit) = (goal.Split(' ')[0], now.Split(' ')[^1]);
        var whole = $"{now.Split('.', ' ')[0]} {unit}";
        if (!goal.EndsWith(unit, StringComparison.Ordinal) && whole.Length < room)
            return $"{whole}/{goal}";

        var oneOfUnit = target / double.Parse(number, CultureInfo.InvariantCulture);
        return $"{Plain(Math.Floor(100 * shown / oneOfUnit) / 100)}/{goal}";
    }

    /// <summary>At most three digits, such as "2.5 K" or "352 K".</summary>
    private static string Brief(double number)
    {
        var text = NumberFormatter.FormatBalance(number, 0, 2);
        var unit = text.IndexOf(' ');
        return unit > 4 ? text[..4].TrimEnd('.') + text[unit..] : text;
    }

    private static string Plain(double number) => number.ToString("0.##", CultureInfo.InvariantCulture);
}
