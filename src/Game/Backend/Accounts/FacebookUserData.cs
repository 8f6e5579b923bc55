namespace Vantor;

/// <summary>What the social network tells of the player.</summary>
public sealed record FacebookUserData(string name, string avatarURL);
