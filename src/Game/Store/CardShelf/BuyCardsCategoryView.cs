using Tessaro.Engine;

namespace Vantor;

/// <summary>The shelf with the few cards that are sold copy by copy.</summary>
public sealed class BuyCardsCategoryView : StoreCategoryView
{
    [Authored]
    private Transform headerContainer = null!;

    private readonly List<CardView> tiles = [];
    private BuyCardsStoreHeaderView header = null!;
    private Lifetime? stock;

    public IReadOnlyList<CardView> purchasableCards => tiles;

    protected override float HeaderHeight => header.GetHeight();

    public override void Load()
    {
        header = lifetime.AddView<BuyCardsStoreHeaderView>(services, headerContainer);
        header.Init(content.vantorContentData.buyCardsInputCurrencyId, services);
        lifetime.Layer(services.layerManager, header, productElementsLayer, productTextLayer);

        var store = services.purchaseCardsManager;
        lifetime.Follow(store, nameof(store.onCardsRefreshed), LoadCards);
        LoadCards([.. store.purchasableCardIds]);
    }

    /// <summary>Replaces the stock. The dialog of a card that was on sale closes with it.</summary>
    /// <param name="cardIds">In any order, since a save keeps none. On the shelf each card has its own place.</param>
    public void LoadCards(string[] cardIds)
    {
        CleanPurchasableCards();
        stock = lifetime.Nested();
        foreach (var id in cardIds.Where(services.currencyManager.IsVantorCurrency).Order(StringComparer.Ordinal))
            AddTile(services.currencyManager.GetVantorCurrency(id), id, stock);
        UpdateDisplay();
    }

    private void CleanPurchasableCards()
    {
        stock?.End();
        tiles.Clear();
    }

    private void AddTile(VantorCurrency card, string cardId, Lifetime until)
    {
        var tile = until.AddCard(services, cardId, layoutGroup.Transform);
        tile.InitAsPurchasableCard(card, services);
        until.Layer(services.layerManager, tile.layerables, productTextLayer);
        until.Follow(tile, nameof(tile.onPress), () => ShowDialog(cardId, until));
        tiles.Add(tile);
    }

    private void ShowDialog(string cardId, Lifetime until)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        var inputCurrencyId = content.vantorContentData.buyCardsInputCurrencyId;
        services.OpenDialog<BuyCardsDialog>(made => made.Init(cardId, inputCurrencyId, services), until);
    }
}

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

    /// <summary>Stock that is due and doesn't come is announced for the end of the next period.</summary>
    private long TimeLeft => Store.GetRefreshTimeDuration() - (Now - Store.GetLastRefreshTime()) % Store.GetRefreshTimeDuration();

    public void Init(string inputCurrencyId, ScreenServices services)
    {
        this.services = services;
        currencyIcon.Picture = services.viewDataManager.OfCurrency(inputCurrencyId).goalIconSprite;
        lifetime.CountDown(refreshTimerLabel, () => TimeLeft, RefreshWhenDue);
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

[Authored]
public sealed class BuyCardsStoreHeaderViewData : ViewDataTemplate;
