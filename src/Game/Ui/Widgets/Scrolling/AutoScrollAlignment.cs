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
