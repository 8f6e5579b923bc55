namespace Vantor;

[Flags]
public enum GameStateChange
{
    None = 0,

    /// <summary>The player leaves the main game for an event, or comes back.</summary>
    ContentSwitch = 1,

    /// <summary>A season ends and the next begins.</summary>
    Ascension = 2,
}
