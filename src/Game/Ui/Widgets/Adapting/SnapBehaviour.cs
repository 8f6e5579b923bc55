namespace Vantor;

/// <summary>The edge or corner of its target that an object snaps to.</summary>
public enum SnapBehaviour
{
    None = 0,
    LeftEdge = 1,
    RightEdge = 2,
    TopEdge = 3,
    BottomEdge = 4,
    TopLeftCorner = 5,
    TopRightCorner = 6,
    BottomLeftCorner = 7,
    BottomRightCorner = 8,
}
