namespace Vantor;

public sealed class GoalNotFoundException(string message) : GoalException(message);

public class GoalException : Exception
{
    public readonly IGoal? goal;

    public GoalException(string message)
        : base(message) { }

    public GoalException(IGoal goal, string message)
        : base(message)
    {
        this.goal = goal;
    }

    public GoalException(string message, Exception innerException)
        : base(message, innerException) { }
}
