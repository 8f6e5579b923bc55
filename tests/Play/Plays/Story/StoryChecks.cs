using Tessaro.Engine;

namespace Vantor.Play;

internal static class StoryChecks
{
    /// <summary>No scene has left a blocker, an arrow or a hole behind, nor a button above the game.</summary>
    public static void SeeNothingLeftOfTutorial(this Player player)
    {
        player.SeeNo<VantorPlotpoint>();
        player.WaitUntil(
            () => !player.Stage.Root.GetBelow<InputBlockerView>().Any(blocker => blocker.isEnabled),
            "end of all blockers"
        );
        var layers = player.Stage.Get<SortingLayers>();
        int[] lifted = [layers.Find("Tutorial"), layers.Find("TutorialTop")];
        Assert.DoesNotContain(player.Stage.Root.GetBelow<Graphic>(includeInactive: true), graphic =>
            lifted.Contains(graphic.Layer)
        );
        Assert.Empty(player.Stage.Root.GetBelow<FtueMaskView>(includeInactive: true));
        Assert.True(player.Services.actionManager.canProcessQueue, "The player's actions are still held back.");
    }
}
