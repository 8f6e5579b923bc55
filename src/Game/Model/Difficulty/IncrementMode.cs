namespace Vantor;

/// <summary>How a number of the content grows with each playthrough.</summary>
public enum IncrementMode
{
    None = 0,
    Additive = 1,
    Multiplicative = 2,
}
