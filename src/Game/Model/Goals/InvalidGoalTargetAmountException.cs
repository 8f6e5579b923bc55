namespace Vantor;

public sealed class InvalidGoalTargetAmountException(string message) : GoalException(message);
