namespace Vantor;

public enum PanTarget
{
    Left = 0,
    Center = 1,
    Right = 2,
}
