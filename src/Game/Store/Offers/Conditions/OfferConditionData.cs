namespace Vantor;

[GuidReferenceable(typeof(IOfferConditionData))]
public abstract class OfferConditionData : IOfferConditionData
{
    protected OfferConditionData() { }

    protected OfferConditionData(string id, string dataName)
    {
        this.id = id;
        this.dataName = dataName;
    }

    [field: CSVDataProviderProperty("OfferConditionData"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A condition has no state.");

    public IOfferCondition CreateOfferCondition(OfferManager offerManager) => CreateOfferCondition(offerManager.content!);

    public abstract IOfferCondition CreateOfferCondition(VantorContent content);
}
