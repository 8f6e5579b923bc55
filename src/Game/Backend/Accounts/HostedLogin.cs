namespace Vantor;

/// <summary>Who the player is at the hosted backend.</summary>
public readonly record struct HostedLogin(string PlayerId, bool IsNewlyCreated);
