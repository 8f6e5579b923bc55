namespace Vantor;

/// <summary>What the main game or one event remembers of its player beside the seasons: crates, ads, store and offers.</summary>
public class VantorContentSavedData : ContentSavedData
{
    public VantorContentSavedData()
    {
    }

    public VantorContentSavedData(
        bool hasStarted, int[] playthroughAmounts, int currentPlaythroughIndex, long timerGachaLastOpenedTime,
        long adMultiplierEndTime, string[] incrementingProductIds, string[] activeOfferIds, long lastPurchasableCardsRefresh)
        : base(hasStarted, playthroughAmounts, currentPlaythroughIndex)
    {
    }
}
