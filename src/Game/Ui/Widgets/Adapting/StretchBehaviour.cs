namespace Vantor;

/// <summary>In which directions an object is made as large as its target.</summary>
public enum StretchBehaviour
{
    None = 0,
    StretchHorizontal = 1,
    StretchVertical = 2,
    StretchBoth = 3,
}
