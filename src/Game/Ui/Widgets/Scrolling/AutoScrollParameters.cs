namespace Vantor;

/// <param name="lockOnStart">The player can't scroll meanwhile.</param>
/// <param name="unlockOnEnd">Also when it is cancelled.</param>
public readonly record struct AutoScrollParameters(AutoScrollAlignment alignment, bool lockOnStart, bool unlockOnEnd);
