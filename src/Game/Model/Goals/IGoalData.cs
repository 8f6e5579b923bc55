namespace Vantor;

public interface IGoalData : IStaticData
{
    string rewardId { get; }

    double amount { get; }

    float[] difficultyIncrement { get; }

    IncrementMode incrementMode { get; }

    IGoal CreateGoal(ISeason season, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager);
}
