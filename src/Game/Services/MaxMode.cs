namespace Vantor;

/// <summary>Whether a tap buys as many customers as the player can pay.</summary>
public enum MaxMode
{
    Disabled = 0,
    Enabled = 1,
}
