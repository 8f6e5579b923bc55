namespace Vantor;

/// <summary>How a part of the screen shows that the player can't use it yet.</summary>
public enum CorralType
{
    Darkens = 0,
    Hides = 1,
}
