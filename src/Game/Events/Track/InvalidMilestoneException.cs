/*
 * Thrown by Milestone's constructor on a negative start currency; milestone is set by the
 * constructor that takes one and stays null with the others.
 */
namespace Vantor;

public sealed class InvalidMilestoneException : Exception
{
    public InvalidMilestoneException(string message)
        : base(message) { }

    public InvalidMilestoneException(Milestone milestone, string message)
        : base(message) => this.milestone = milestone;

    public InvalidMilestoneException(string message, Exception innerException)
        : base(message, innerException) { }

    public Milestone? milestone { get; }
}
