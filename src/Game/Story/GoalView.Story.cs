namespace Vantor;

/// <summary>What a goal's tile does differently when a scene belongs to its claim.</summary>
public sealed partial class GoalView
{
    private bool LeadsToScene =>
        episode.HasPlotpointForGoalClaimed(goal)
        || episode.HasPlotpointForNumGoalsClaimed(goal)
        || (
            episode.HasPlotpointForAscensionAvailable()
            && episode.seasonSavedData.GetNumberOfCompletedGoals() + 1 >= episode.seasonData.numberOfGoalsRequired
        );

    private bool TutorialShowsNewCards =>
        episode.currentPlaythrough == 0
        && (episode.GetPlotpointForGoalReady(goal) ?? episode.GetPlotpointForGoalClaimed(goal))?.HasStep<FtueNewCardPopupAction>()
            is true;
}
