namespace Vantor;

/// <summary>The buttons of the navigation bar, as tutorial steps name them.</summary>
public enum LayerableButton
{
    Home = 0,
    SchemeCards = 1,
    GangCards = 2,
    Store = 4,
    Max = 5,
}
