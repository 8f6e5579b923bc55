namespace Vantor;

/// <summary>On which sides of its target a tooltip may stand.</summary>
public enum PositionAlignment
{
    VERTICAL = 0,
    HORIZONTAL = 1,
    ANY = 2,
}
