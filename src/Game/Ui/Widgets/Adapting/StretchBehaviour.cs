namespace Vantor;

/// <summary>The directions in which an object is stretched to the size of its target.</summary>
public enum StretchBehaviour
{
    None = 0,
    StretchHorizontal = 1,
    StretchVertical = 2,
    StretchBoth = 3,
}
