namespace Vantor;

/// <summary>Where a scroller brings its target.</summary>
public enum AutoScrollAlignment
{
    /// <summary>No further than needed to see all of it.</summary>
    TargetVisible = 0,
    TargetCentered = 1,
    TargetAlongMinimum = 2,
    TargetAlongMaximum = 3,
}
