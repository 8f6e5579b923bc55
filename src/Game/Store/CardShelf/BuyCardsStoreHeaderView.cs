using Tessaro.Engine;

namespace Vantor;

/// <summary>The line above the cards on sale. It counts down to the new stock, and asks for it when the time has come.</summary>
public sealed class BuyCardsStoreHeaderView : ViewTemplate
{
    /// <summary>Without a connection the stock stays due. Asking again must not flood the server.</summary>
    private const long MillisecondsBetweenRequests = 60_000;

    [Authored]
    private Sprite currencyIcon = null!;

    [Authored]
    private Label refreshTimerLabel = null!;

    private ScreenServices services = null!;
    private long nextRequestTime;

    private PurchaseCardsManager Store => services.purchaseCardsManager;

    private long Now => services.timerService.GetUnixTimeStampInMilliseconds();

    public void Init(string inputCurrencyId, ScreenServices services)
    {
        this.services = services;
        currencyIcon.Picture = services.viewDataManager.OfCurrency(inputCurrencyId).goalIconSprite;
        lifetime.CountDown(
            refreshTimerLabel,
            () => Store.GetLastRefreshTime() + Store.GetRefreshTimeDuration() - Now,
            RefreshWhenDue
        );
    }

    public float GetHeight() => Transform.Size.Y;

    public void RefreshCards()
    {
        nextRequestTime = Now + MillisecondsBetweenRequests;
        Store.RefreshPurchasableCards(Now, forceRefresh: false);
    }

    private void RefreshWhenDue()
    {
        if (Store.HasRefreshTimerExpired(Now) && Now >= nextRequestTime)
            RefreshCards();
    }
}
