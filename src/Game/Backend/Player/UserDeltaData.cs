namespace Vantor;

/// <summary>The player's whole state as a batch carries it, and what proves it complete.</summary>
public readonly record struct UserDeltaData(string checksum, string userDeltaJson);
