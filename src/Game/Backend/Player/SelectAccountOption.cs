namespace Vantor;

/// <summary>Which of their two saves the player keeps.</summary>
public enum SelectAccountOption
{
    none = 0,

    /// <summary>The one of this device.</summary>
    platform = 1,

    /// <summary>The one that the outside account has brought.</summary>
    gameService = 2,
}
