namespace Vantor;

/// <summary>Which of two saves the player keeps when both belong to him.</summary>
public enum SelectAccountOption
{
    none = 0,

    /// <summary>The one of this device.</summary>
    platform = 1,

    /// <summary>The one that the outside account has brought.</summary>
    gameService = 2,
}
