namespace Vantor;

/// <summary>What a start had to do about a damaged or missing file of the player's game.</summary>
public enum SaveRecovery
{
    None,

    /// <summary>The installation's id was lost, and its game has been found all the same.</summary>
    FoundAgain,

    /// <summary>The game goes on from its last copy.</summary>
    BackToCopy,

    /// <summary>Nothing could be rescued.</summary>
    NewGame,
}
