namespace Vantor;

/// <summary>What watched ads do to the income for a while. Times are in seconds.</summary>
public sealed class VideoAdMultiplierData : IVideoAdMultiplierData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    /// <summary>What one ad adds.</summary>
    public long duration { get; set; }

    /// <summary>The most that several ads can save up.</summary>
    public long maxDuration { get; set; }

    public ModifierData[] modifierDatas { get; set; } = [];

    public ModifierData modifier =>
        modifierDatas.FirstOrDefault() ?? throw new InvalidOperationException("VideoAdMultiplierData :: No modifier data found!");

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps the multiplier's end.");
}
