namespace Vantor;

/// <summary>A member of the gang on the friends' board.</summary>
/// <param name="Avatar">The name of a picture.</param>
/// <param name="Score">About what they end an event with.</param>
public sealed record PlayedFriend(string Name, string Avatar, int Score);
