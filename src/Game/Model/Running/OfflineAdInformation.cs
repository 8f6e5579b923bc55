namespace Vantor;

/// <summary>What one automated scheme did while the player was away.</summary>
public struct OfflineAdInformation
{
    public IBusiness? business;

    /// <summary>Whole cycles.</summary>
    public int count;

    /// <summary>Seconds of a cycle.</summary>
    public double speed;

    /// <summary>None where no cycle ended.</summary>
    public string? seasonId;

    public string? businessId;
}
