namespace Vantor;

/// <summary>Claims every goal that is left, without its reward.</summary>
public sealed class CompleteSeasonCheatAction(Episode season, ITimerService timerService) : CheatAction(timerService)
{
    public override void Do()
    {
        foreach (var goal in season.goals.OfType<IGoal>().ToArray())
        {
            var slot = goal.goalSequenceSavedData;
            while (slot.goalIndex < season.seasonData.goalDataSequences[slot.slotIndex].goalIds.Length)
            {
                slot.Claim();
                goal.Claim();
                season.FireClaimGoal(goal);
            }

            season.CreateGoal(slot.slotIndex); // empties the slot
        }
    }
}

public sealed class CompleteSeasonCheatController : CheatController
{
    public override void DoCheat()
    {
        if (Content.currentEpisode is { } season)
            Queue(new CompleteSeasonCheatAction(season, services.timerService));
    }
}
