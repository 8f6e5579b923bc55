namespace Tessaro.Services.Trackwell;

public sealed class AwardEvent : TrackwellEvent
{
    public AwardEvent(
        string? itemType,
        string? itemSubType,
        string? itemName,
        string? itemDisplayName,
        int numPurchases,
        int itemCountPerPurchase,
        string? source,
        string? subSource
    )
        : base("award")
    {
        Add("itemType", itemType, 64);
        Add("itemSubtype", itemSubType);
        Add("itemName", itemName, 64);
        Add("itemDisplayName", itemDisplayName);
        Add("itemAmount", numPurchases);
        Add("itemCount", itemCountPerPurchase);
        Add("source", source, 64);
        Add("subsource", subSource, 64);
    }
}
