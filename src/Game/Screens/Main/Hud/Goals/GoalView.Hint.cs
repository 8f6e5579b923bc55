using Tessaro.Engine;

namespace Vantor;

/// <summary>A tap on a goal that isn't done yet tells how to reach it, and what it pays.</summary>
public sealed partial class GoalView
{
    [Authored]
    private TzoButton hintButton = null!;

    private void ShowHint()
    {
        if (claimAnimation.IsPlaying(ANIM_APPEAR))
            return; // the tap was meant for the goal before

        var screens = services.screenController;
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        screens.ShowTooltip(Object, HintText(), PositionAlignment.VERTICAL);
        if (GoalDescription.SchemeOf(goal) is { } schemeId)
            screens.ScrollToScheme(
                schemeId,
                switchToHomeScreen: false,
                AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered),
                null
            );
    }

    private string HintText()
    {
        var hint = GoalDescription.Hint(goal, services.viewDataManager);
        return GoalReward.Describe(RewardData, services) is { } reward ? $"{hint}<br>{reward}" : hint;
    }
}
