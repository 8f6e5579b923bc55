namespace Vantor;

/// <summary>Where something lies relative to the visible area.</summary>
public enum RelativePosition
{
    Inside = 0,
    LargerThanScrollArea = 1,
    Top = 2,
    Bottom = 3,
    Left = 4,
    Right = 5,
}
