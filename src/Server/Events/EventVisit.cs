namespace Vantor.Server;

/// <summary>A player's part in one round.</summary>
/// <param name="Score">All of the event's currency that the player gained before the end.</param>
/// <param name="Milestones">How many of them the player completed before the end.</param>
internal sealed record EventVisit(EventRound Round, double Score, int Milestones);
