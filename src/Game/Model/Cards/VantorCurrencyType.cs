namespace Vantor;

/// <summary>The kind of a card.</summary>
public enum VantorCurrencyType
{
    Scheme = 0,
    Gang = 1,
    Support = 2,

    /// <summary>Only in filters: every kind.</summary>
    All = 3,
}
