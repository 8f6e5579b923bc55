namespace Vantor;

/// <summary>What makes a story scene due.</summary>
public enum PlotpointTrigger
{
    EpisodeStart = 0,
    GoalReadyToClaim = 1,
    GoalClaimed = 2,
    NumGoalsClaimed = 3,
    SchemeAvailable = 4,
    AutomationAvailable = 5,
    AscensionAvailable = 6,
    AscensionStarted = 7,
    ManualTrigger = 8,
    NumMilestoneClaimed = 9,
}
