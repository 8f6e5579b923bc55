namespace Vantor;

/// <summary>A section of the store.</summary>
public sealed class StoreCategoryData : IStoreCategoryData, IVantorStaticData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName { get; set; } = "";

    public bool isActive { get; set; }

    public int priority { get; set; }

    public string[] productIds { get; set; } = [];

    public bool requiresAutomation { get; set; }

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A section of the store has no state.");
}
