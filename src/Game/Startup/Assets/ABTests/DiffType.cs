namespace Vantor;

/// <summary>What an A/B test does to an asset.</summary>
public enum DiffType
{
    /// <summary>Nothing.</summary>
    INVALID = 0,

    /// <summary>Replaces it.</summary>
    FILE = 1,

    /// <summary>Changes some of its values.</summary>
    JSON = 2,
}
