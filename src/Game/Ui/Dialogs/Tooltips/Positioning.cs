namespace Vantor;

/// <summary>On which side of its target a tooltip stands.</summary>
public enum Positioning
{
    TOP = 0,
    BOTTOM = 1,
    LEFT = 2,
    RIGHT = 3,
}
