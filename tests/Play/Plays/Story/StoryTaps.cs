using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Scenes and tutorials, for plays that set <see cref="Player.ReadsStory"/>.</summary>
public static class StoryTaps
{
    private const float Pause = 0.3f;
    private const int MostTurns = 600;

    private static readonly string[] ButtonsThatGoOn = ["ContinueButton", "continueButton", "ConfirmButton", "next", "storyNext"];

    /// <summary>The scene that plays now.</summary>
    public static PlotpointSequence? Scene(this Player player) =>
        player.Stage.Root.GetBelow<VantorPlotpoint>().FirstOrDefault()?.sequence;

    public static bool HasSeen(this Player player, string sceneId) => player.Services.userData.HasPlotpointBeenViewed(sceneId);

    /// <summary>What the tutorial's arrow points at.</summary>
    public static SceneObject? ArrowTarget(this Player player) =>
        player.Stage.Root.GetBelow<FtueArrowView>().FirstOrDefault()?.target.Object;

    /// <summary>The name of the button that the playing scene waits for; null while it asks for nothing.</summary>
    public static string? AskedButton(this Player player) =>
        player.Scene() is null ? null : player.ArrowTarget()?.Name ?? ButtonsThatGoOn.FirstOrDefault(player.CanTap);

    /// <summary>Does what the scene or the arrow asks for, if anything: one click, or a short wait.</summary>
    /// <returns>Whether a scene was playing.</returns>
    public static bool FollowStory(this Player player)
    {
        if (player.Scene() is null)
            return false;

        if (player.ArrowTarget() is { } target)
            player.TapOver(target);
        else if (player.AskedButton() is { } button)
            player.Tap(button);

        player.Wait(Pause);
        return true;
    }

    /// <summary>
    /// Follows all scenes that are due, past the rewards and new cards that they wait for. The lesson about the first fire
    /// ends with the dialog that lights it.
    /// </summary>
    public static void SeeStoryThrough(this Player player)
    {
        player.Wait(0.05f); // a trigger needs a frame to see that it is due
        for (var turn = 0; player.Scene() is not null || player.Scenes().Any(scene => scene.isQueued); turn++)
        {
            Assert.True(turn < MostTurns, $"The scene {player.Scene()?.data.id} doesn't end.");
            if (player.FollowStory())
                continue;

            player.SeeCardsThrough();
            player.Wait(Pause);
        }
    }

    private static PlotpointSequence[] Scenes(this Player player) =>
        player.Game.Episode?.plotpointSequenceController?.currSeasonsSequences ?? [];
}
