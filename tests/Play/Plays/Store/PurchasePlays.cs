using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Purchases for pocket money. What was paid arrives exactly once, what wasn't never does, and no spinner stays.</summary>
public static class PurchasePlays
{
    private const string Handful = "Product1";
    private const int EggsInHandful = 35;

    private static readonly string[] Steps =
    [
        LocalAppStore.BuyCall,
        PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL,
        LocalAppStore.ConfirmCall,
        PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL,
    ];

    [Play("Eggs are bought; then a purchase is cancelled, declined, forged, never answered, and its claim fails")]
    public static void Purchases(Player player)
    {
        Begin(player);
        OpenSheet(player);
        player.CheckShapes<PracticePurchaseSheet>("paper");
        player.Tap("cancelButton");
        player.Tap("confirmButton");
        player.See<PracticePurchaseSheet>();
        player.Escape();
        player.SeeNo<LoadingDialog>();

        var reasons = new List<string>();
        player.Stage.Logged += entry => reasons.AddRange(entry.Text.Split("HandlePurchaseFailed - ").Skip(1));
        player.Server.Refuse(LocalAppStore.BuyCall, BackendResponseError.DocumentNotFound, times: 1);
        PayAndFail(player);
        player.Server.Reply(LocalAppStore.BuyCall, """{"success":1}""", times: 1);
        PayAndFail(player);
        Assert.Equal([nameof(PurchaseFailureReason.PaymentDeclined), nameof(PurchaseFailureReason.Unknown)], reasons);

        player.ExpectError("The receipt has no");
        var forged = new JsonObject
        {
            ["success"] = 1,
            ["orderId"] = $"{Guid.NewGuid()}",
            ["sku"] = PlatformProductId.SkuOf("eggs.handful"),
            ["receipt"] = "{}",
        };
        player.Server.Reply(LocalAppStore.BuyCall, forged.ToJsonString(), times: 1);
        PayAndFail(player);

        player.Stage.Get<LocalAppStore>().IsSilent = true;
        player.Tap("confirmButton");
        player.See<LoadingDialog>();
        player.LetPass(TimeSpan.FromSeconds(70));
        SeeFailure(player);
        player.Stage.Get<LocalAppStore>().IsSilent = false;
        Assert.Equal(0, player.Server.CountOf(PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL));

        player.ExpectError("Error Code:");
        player.Server.Refuse(PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL, times: 1);
        PayAndFail(player);
        player.Tap("closeButton");
        player.LetPass(TimeSpan.FromSeconds(31));
        Receive(player, orders: 1);

        foreach (var step in Steps)
            player.Server.LoseReply(step, times: 1); // so each call is made twice
        OpenSheet(player);
        player.PayOnSheet();
        player.Patience = 30;
        Receive(player, orders: 2);
    }

    [Play("The game is killed at each step of a purchase, before and after the server has heard of it")]
    public static void PurchasesKilled(Player player)
    {
        Begin(player);
        var paid = 0;
        foreach (var (step, isHeard) in Steps.SelectMany(step => new[] { (step, false), (step, true) }))
        {
            var calls = player.Server.CountOf(step);
            if (isHeard)
                player.Server.Delay(step, 600);
            else
                player.Server.Silence(step);
            OpenSheet(player);
            player.PayOnSheet();
            player.WaitUntil(() => player.Server.CountOf(step) > calls, step);
            player.Kill();
            player.Server.Recover();
            player.Reopen();

            if (isHeard || step != LocalAppStore.BuyCall)
                paid++;
            Receive(player, paid);
        }

        OpenSheet(player);
        player.Services.screenController.HardReset();
        player.SeeNo<PracticePurchaseSheet>();
        player.WaitForGame();
        OpenSheet(player);
        player.PayOnSheet();
        Receive(player, paid + 1);
    }

    [Play("Each answer in a purchase comes late, with the next purchase already on the sheet; both arrive, and no more")]
    public static void PurchasesAnsweredLate(Player player)
    {
        Begin(player);
        var paid = 0;
        foreach (var step in Steps)
        {
            player.Server.Delay(step, 75, times: 1);
            OpenSheet(player);
            player.PayOnSheet();
            player.LetPass(TimeSpan.FromSeconds(65));
            player.CloseGreetings();

            OpenSheet(player);
            player.LetPass(TimeSpan.FromSeconds(15));
            player.Shot(step.Replace('/', ' '));
            player.PayOnSheet();
            paid += 2;
            Receive(player, paid);
        }
    }

    [Play("Every pack of eggs is bought; two whose verification fails arrive together at the next start")]
    public static void EveryEggPack(Player player)
    {
        Begin(player);
        player.Server.Refuse(PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL, times: 2);
        foreach (var pack in new[] { "Product1", "Product2" })
        {
            player.TapProduct(pack);
            PayAndFail(player);
            player.Tap("closeButton");
        }

        player.CloseAndRestart();
        player.CloseGreetings();
        Assert.Equal(35 + 75, player.AmountOf(CurrencyIds.Eggs));

        foreach (
            var (pack, eggs, price) in new[]
            {
                ("Product3", 140, 35),
                ("Product4", 260, 60),
                ("Product5", 450, 100),
                ("Product6", 650, 140),
            }
        )
        {
            var expected = player.AmountOf(CurrencyIds.Eggs) + eggs;
            player.TapProduct(pack);
            player.Tap("confirmButton");
            player.PayOnSheet();
            player.See<MessageQueueItemDialog>();
            player.CloseGreetings();
            Assert.Equal(1000 - price, player.PocketMoney());
            Assert.Equal(expected, player.AmountOf(CurrencyIds.Eggs));
        }

        player.CloseAndRestart();
        Assert.Equal(8, player.Server.CountOf(PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL)); // so none was left open
    }

    [Play("An app store that refuses at the start, and then answers late, sells eggs from its answer on")]
    public static void PurchasesFromLateStore(Player player)
    {
        player.ExpectError("The app store failed to initialise");
        player.Load(Saves.Season3);
        player.Server.Refuse(LocalAppStore.OpenCall, times: 1);
        player.Server.Delay(LocalAppStore.OpenCall, 4, times: 1);
        player.Reopen();
        player.LetPass(TimeSpan.FromMinutes(1));

        player.Tap("storeButton");
        Assert.False(player.LookAtProduct(Handful).button!.isEnabled);
        player.Wait(5);
        Assert.True(player.LookAtProduct(Handful).button!.isEnabled);
        Assert.Equal("10", player.Services.purchaseManager.GetProductCost(player.LookAtProduct(Handful).productData));
        player.Shot("open");
        player.SetAmount(CurrencyIds.Eggs, 0);
        OpenSheet(player);
        player.PayOnSheet();
        Receive(player, orders: 1);
    }

    [Play("Without an app store the game starts, and sells no eggs; when it opens, prices show")]
    public static void PurchasesWithoutStore(Player player)
    {
        player.ExpectError("timeout limit reached");
        player.Launching += stage => stage.Get<LocalAppStore>().IsSilent = true;
        player.Patience = 20;
        player.Start(Saves.Season3);

        Assert.True(player.LookAtProduct("Product21").button!.isEnabled);
        Assert.False(player.LookAtProduct(Handful).button!.isEnabled);
        player.CheckShapes<StoreScreenView>();

        player.Services.screenController.ShowOfferDialog(player.KeepOnlyOffer(OfferTaps.Founders));
        player.See<OffersProductDetailsDialog>();
        Assert.False(player.Find("buyOfferButton").Get<TzoButton>()!.isEnabled);
        player.Shot("offer");
        player.Escape();
        player.SeeNo<OffersProductDetailsDialog>();

        player.Services.ShowBuyCurrency(CurrencyIds.Eggs, player.AmountOf(CurrencyIds.Eggs) + EggsInHandful, _ => { });
        player.See("Ask Vesk");
        player.CheckShapes<BuyCurrencyDialog>();
        player.Stage.Get<LocalAppStore>().IsSilent = false;
        player.LetPass(TimeSpan.FromSeconds(11));
        player.Services.purchaseManager.RetryOpeningStore();
        player.WaitUntil(() => player.Find("showMeButton").GetBelow<Label>().Any(label => label.Text == "10"), "the price");
        player.Shot("price");
    }

    private static void Begin(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 0);
    }

    private static void OpenSheet(Player player)
    {
        player.TapProduct(Handful);
        player.Tap("confirmButton");
        player.See<PracticePurchaseSheet>();
    }

    private static void PayAndFail(Player player)
    {
        player.Tap("confirmButton");
        player.PayOnSheet();
        SeeFailure(player);
    }

    private static void SeeFailure(Player player)
    {
        player.See<SimpleMessageDialog>();
        player.Wait(0.5f);
        player.Shot("failed");
        player.Escape();
        player.SeeNo<SimpleMessageDialog>();
        player.SeeNo<LoadingDialog>();
    }

    /// <param name="orders">How many were paid in the whole play.</param>
    private static void Receive(Player player, int orders)
    {
        player.WaitUntil(() => MessagesOf(player) == orders, $"message of order {orders}");
        player.Wait(1);
        player.SeeNo<LoadingDialog>();
        while (player.Sees<MessageQueueItemDialog>())
        {
            player.Escape();
            player.Wait(1);
        }

        Assert.Equal(orders, MessagesOf(player));
        Assert.Equal(orders * EggsInHandful, player.AmountOf(CurrencyIds.Eggs));
    }

    private static int MessagesOf(Player player)
    {
        var count = 0;
        player.Server.WithPlayer(stored => count = stored.Inbox.Count);
        return count;
    }
}
