using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Plays at a milestone of the running event, once the player is back at the schemes.</summary>
public sealed class NumMilestoneClaimedPlotpointSequence(NumMilestoneClaimedPlotpointSequenceData record)
    : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        if (services.screenController.content.vantorEvent?.milestoneTrack is not { } track)
            return;

        lifetime.Follow(track, nameof(track.onMilestoneComplete), (Milestone milestone) =>
        {
            if (milestone.displayIndex >= record.numMilestone)
                Trigger();
        });
    }

    protected override IEnumerator AwaitTurn()
    {
        yield return new Until(() => services.screenController.currentScreen == ScreenId.Scheme && IsCalm);
        Queue();
    }
}
