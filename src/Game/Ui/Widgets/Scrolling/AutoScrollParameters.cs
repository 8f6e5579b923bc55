using Tessaro.Engine;

namespace Vantor;

/// <summary>Where in the scroll area a target ends up.</summary>
public enum AutoScrollAlignment
{
    /// <summary>Scrolls just far enough to show the whole target.</summary>
    TargetVisible = 0,
    TargetCentered = 1,
    TargetAlongMinimum = 2,
    TargetAlongMaximum = 3,
}

/// <param name="lockOnStart">Keeps the player from scrolling during the auto-scroll.</param>
/// <param name="unlockOnEnd">Unlocks when the auto-scroll ends or is cancelled.</param>
public readonly record struct AutoScrollParameters(AutoScrollAlignment alignment, bool lockOnStart, bool unlockOnEnd)
{
    /// <summary>The usual way: the player can't scroll until the target is there.</summary>
    public static AutoScrollParameters Locking(AutoScrollAlignment alignment) => new(alignment, true, unlockOnEnd: true);

    /// <summary>Null for the scroller's usual time.</summary>
    public float? Seconds { get; init; }
}

/// <summary>A request to scroll to a target. It starts in the next frame, and a newer request replaces it.</summary>
internal sealed record AutoScroll(float Way, AutoScrollParameters Parameters, bool IsSnap, Action? OnComplete)
{
    public SequenceHandle? Routine { get; set; }
}
