using Tessaro.Engine;

namespace Vantor;

/// <summary>A tap on a goal that isn't done yet tells how to reach it.</summary>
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
        screens.ShowTooltip(Object, GoalDescription.Hint(goal, services.viewDataManager), PositionAlignment.VERTICAL);
        if (GoalDescription.SchemeOf(goal) is { } schemeId)
            screens.ScrollToScheme(
                schemeId,
                switchToHomeScreen: false,
                AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered),
                null
            );
    }
}
