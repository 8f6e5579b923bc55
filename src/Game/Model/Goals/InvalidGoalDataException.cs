namespace Vantor;

/// <summary>The goal's record asks for something that can never be reached.</summary>
public sealed class InvalidGoalDataException(IGoal goal, string message) : GoalException(goal, message);
