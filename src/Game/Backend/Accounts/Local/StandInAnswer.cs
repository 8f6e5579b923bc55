namespace Vantor;

/// <summary>How a stand-in for an outside service answers the next calls.</summary>
public enum StandInAnswer
{
    Success,
    Refusal,

    /// <summary>Never.</summary>
    Silence,
}
