namespace Vantor;

/// <summary>What the player has entered to join the social network.</summary>
public sealed record SocialProfileChoice(string Name, bool FindsFriends);
