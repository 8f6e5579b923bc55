namespace Vantor;

/// <summary>What the player sees of a save before choosing it.</summary>
/// <param name="level">the season being played, counted from 1</param>
/// <param name="lastPlayedUtcSeconds">Unix seconds</param>
public sealed record UserDataPreview(int uid, int level, long lastPlayedUtcSeconds, int eggs, int beer);
