namespace Vantor;

public sealed class GoalNotFoundException(string message) : GoalException(message);
