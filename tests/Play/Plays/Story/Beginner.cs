using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A new player: reads on, taps where the arrow points, and in between repeats what Wendel has shown.</summary>
internal sealed class Beginner(Player player)
{
    private const float Pause = 0.3f;
    private const int CustomersWanted = 10;

    private static readonly string[] DialogButtons = ["ContinueButton", "ConfirmButton", "next"];

    /// <summary>Called once for each thing that a scene asks of the player, before it is done. The argument names it.</summary>
    public Action<string>? AtStep { get; init; }

    public List<string> Steps { get; } = [];

    /// <summary>Seconds of play, roughly.</summary>
    public float Seconds { get; private set; }

    private PlotpointSequence? Scene =>
        player.Game.Episode?.plotpointSequenceController?.currSeasonsSequences.FirstOrDefault(scene => scene.isPlaying);

    private Transform? Target => player.Stage.Root.GetBelow<FtueArrowView>().FirstOrDefault()?.target;

    public bool HasSeen(string sceneId) => player.Services.userData.HasPlotpointBeenViewed(sceneId);

    public void PlayUntil(Func<bool> isReached, string what, float withinSeconds = 240)
    {
        for (var end = Seconds + withinSeconds; !isReached(); Seconds += Pause + 0.05f)
        {
            Assert.True(Seconds < end, $"The new player never gets to {what}. The last step was {Steps.LastOrDefault()}.");
            player.Wait(Pause);
            if (Scene is { } scene)
                Follow(scene);
            else if (!isReached())
                PlayAlone();
        }
    }

    private void Follow(PlotpointSequence scene)
    {
        var button = Target?.Object.Name ?? DialogButtons.Append("storyNext").FirstOrDefault(player.CanTap);
        if (button is null)
            return;

        var step = $"{scene.data.id}-{scene.plotpoint!.currFrameIndex}-{button}";
        if (!Steps.Contains(step))
        {
            Steps.Add(step);
            AtStep?.Invoke(step);
        }
        else if (Target is { } target)
            player.TapOver(target.Object);
        else
            player.Tap(button);
    }

    private void PlayAlone()
    {
        if (player.Services.dialogManager.activeDialogCount > 0)
        {
            player.Escape();
            return;
        }

        var ready = player
            .Stage.Root.GetBelow<GoalView>()
            .FirstOrDefault(tile => tile is { isReadyToClaim: true, isCorralled: false });
        if (ready is not null)
            player.TapOver(ready.Object);
        else if (player.CanTap("collectPayoutButton"))
            player.Tap("collectPayoutButton");
        else if (
            player.Season.businesses[0].businessSavedData.progression < CustomersWanted
            && player.CanTap("buyProgressButton")
        )
            player.Tap("buyProgressButton");
    }
}
