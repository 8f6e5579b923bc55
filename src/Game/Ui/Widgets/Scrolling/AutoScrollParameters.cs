namespace Vantor;

/// <param name="lockOnStart">Keeps the player from scrolling during the auto-scroll.</param>
/// <param name="unlockOnEnd">Unlocks when the auto-scroll ends or is cancelled.</param>
public readonly record struct AutoScrollParameters(AutoScrollAlignment alignment, bool lockOnStart, bool unlockOnEnd)
{
    /// <summary>The usual way: the player can't scroll until the target is there.</summary>
    public static AutoScrollParameters Locking(AutoScrollAlignment alignment) => new(alignment, true, unlockOnEnd: true);
}
