namespace Vantor;

/// <summary>One line of a bundle: an amount of the currency whose id is the kind followed by the number.</summary>
[DataProviderGenerator]
public sealed class BundleRewardItem : IVantorStaticData
{
    public BundleRewardItem() { }

    public BundleRewardItem(string itemId, string rewardType, double amount, string dataName = "")
    {
        id = itemId;
        this.rewardType = rewardType;
        this.amount = amount;
        this.dataName = dataName;
    }

    [field: CSVDataProviderProperty("itemId", forceBasicString: true), FlatBufferProviderProperty("ItemId")]
    public string id { get; } = "";

    [field: FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double amount { get; }

    [field: CSVDataProviderProperty("type", forceBasicString: true), FlatBufferProviderProperty("Type")]
    public string rewardType { get; } = "";

    public string rewardId => rewardType + id;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A reward has no saved state.");
}
