namespace Vantor;

/// <summary>Whose title screen a start shows.</summary>
public enum LoadScreenType
{
    MainGame = 0,
    Event = 1,
}
