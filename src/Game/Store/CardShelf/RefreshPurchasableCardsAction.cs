namespace Vantor;

/// <summary>Puts other cards on sale in the card store.</summary>
public sealed class RefreshPurchasableCardsAction(VantorContent content, string[] purchasableCards, long timestamp) : IAction
{
    public long timestamp = timestamp;

    private readonly EpisodeSavedData? episodeSavedData = content.currentEpisode?.seasonSavedData as EpisodeSavedData;

    public void Do()
    {
        content.vantorContentSavedData.SetLastPurchasableCardsRefreshTime(timestamp);
        episodeSavedData?.RefreshPurchasableCards(purchasableCards);
    }
}
