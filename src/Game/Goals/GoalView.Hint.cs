using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A click on a goal that isn't done yet tells how to reach it, and what it pays.</summary>
public sealed partial class GoalView
{
    private static readonly LocalizableString OpenIt = new("Goal.hint.open");
    private static readonly LocalizableString OpenItNow = new("Goal.hint.openNow");
    private static readonly LocalizableString FindItsCards = new("Goal.BuySpecificBusinessGoal.hint");
    private static readonly LocalizableString OnlyAtFair = new("Goal.hint.fair");

    [Authored]
    private TzoButton hintButton = null!;

    private void ShowHint()
    {
        if (claimAnimation.IsPlaying(ANIM_APPEAR))
            return; // the click was meant for the goal before

        services.Explain(Object, HintText());
    }

    private string HintText()
    {
        var hint = HintToOpen() ?? GoalDescription.Hint(goal, services.viewDataManager);
        if (GoalDescription.SchemeOf(goal) is null && services.screenController.content.vantorContentData.isEvent)
            hint += OnlyAtFair;
        return GoalReward.Describe(RewardData, services) is { } reward ? $"{hint}<br>{reward}" : hint;
    }

    /// <summary>Whatever the goal asks for at a scheme, it has to be open first. Null if it is.</summary>
    private string? HintToOpen()
    {
        var id = GoalDescription.SchemeOf(goal);
        var scheme = episode.businesses.OfType<VantorScheme>().FirstOrDefault(one => one.businessData.id == id);
        if (scheme is null or { businessSavedData.isPurchased: true })
            return null;

        var hint =
            !scheme.MeetsBothBuyUnlockRequirements() ? FindItsCards
            : scheme.CanAfford() ? OpenItNow
            : OpenIt;
        return hint.FormatLocalized(services.viewDataManager.OfScheme(id!).localizedShortName);
    }
}
