namespace Vantor;

public abstract class OfferConditionData : IOfferConditionData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A condition has no state.");
}
