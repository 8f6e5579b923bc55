using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The texts and the icon of one kind of goal. <see cref="GoalDescription"/> says what fills the texts.</summary>
[Authored, ListedViewData]
public sealed class GoalViewData : ViewDataTemplate
{
    [Authored("icon")]
    private AssetReferenceSprite _goalTypeIcon = null!;

    [Authored("kind")]
    public Type goalDataType { get; private set; } = null!;

    /// <summary>A word for the kind. For goals about a currency, {0} is its name.</summary>
    [Authored("label")]
    public LocalizableString goalTypeLocId { get; private set; } = null!;

    [Authored("description")]
    public LocalizableString goalDescriptionLocId { get; private set; } = null!;

    /// <summary>How to reach such a goal.</summary>
    [Authored("hint")]
    public LocalizableString goalHintLocId { get; private set; } = null!;

    /// <summary>For cards of any kind.</summary>
    [Authored("alternative")]
    public LocalizableString? goalAltDescriptionLocId { get; private set; }

    /// <summary>For a target of one, where the plural would be wrong.</summary>
    [Authored("single")]
    public LocalizableString? goalSingleDescriptionLocId { get; private set; }

    public Picture? goalTypeIcon => _goalTypeIcon.asset;

    /// <exception cref="NotImplementedException">No file describes this kind of goal.</exception>
    public static GoalViewData Of(IGoal goal, ViewDataManager viewDataManager) =>
        viewDataManager.Get<GoalViewData>(kind => kind.goalDataType == goal.goalData.GetType())
        ?? throw GoalDescription.UnknownKind(goal);

    public Picture? GetGoalTypeIcon(ViewDataManager viewDataManager, IContent content, IGoal goal) =>
        CurrencyOf(goal, content) is { } id ? viewDataManager.OfCurrency(id).goalTypeIconSprite : goalTypeIcon;

    public string GetGoalTypeLabel(ViewDataManager viewDataManager, IContent content, IGoal goal) =>
        CurrencyOf(goal, content) is { } id
            ? goalTypeLocId.FormatLocalized(viewDataManager.OfCurrency(id).localizedName)
            : goalTypeLocId;

    private static string? CurrencyOf(IGoal goal, IContent content) =>
        goal.goalData switch
        {
            CollectCurrencyGoalData collect => collect.currencyId,
            SpendCurrencyGoalData spend => spend.currencyId,
            CollectFromSpecificBusinessGoalData till => content
                .currentSeason!.GetBusiness(till.businessId)
                .businessBalanceData.payoutCurrencyId,
            _ => null,
        };
}
