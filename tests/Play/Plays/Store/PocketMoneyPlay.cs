using System.Globalization;

namespace Vantor.Play;

public static class PocketMoneyPlay
{
    private const string Handful = "Product1";
    private const int PriceOfHandful = 10;
    private const int EggsInHandful = 35;

    [Play("Pocket money pays for one pack. The next price is grey, and says on which day there is enough")]
    public static void PocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 0);
        player.SetPocketMoney(PriceOfHandful);
        Assert.True(LooksPayable(player));
        OpenSheet(player);
        player.See($"Your pocket money: <sprite=0> {PriceOfHandful}");
        player.Shot("enough");
        player.Tap("payButton");
        player.See<MessageQueueItemDialog>();
        player.CloseGreetings();

        Assert.False(LooksPayable(player));
        player.TapProduct(Handful);
        player.Tap("confirmButton");
        player.See($"It will be enough on {DayIn(player, days: 1)}");
        player.Wait(0.5f);
        player.Shot("not enough");

        player.CloseAndRestart(TimeSpan.FromDays(1));
        player.CloseGreetings();
        OpenSheet(player);
        player.Tap("payButton");
        player.See<MessageQueueItemDialog>();
        player.CloseGreetings();
        Assert.Equal(2 * EggsInHandful, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("A game that doesn't know yet what is in the purse shows it on the sheet, where nothing can be bought for too little")]
    public static void UnknownPocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.SetPocketMoney(0);
        player.Server.Refuse(LocalAppStore.PurseCall, times: 1);
        OpenSheet(player);
        player.See($"Enough on {DayIn(player, days: 1)}");
        player.Tap("payButton");
        player.Shot("sheet");
        player.See<PracticePurchaseSheet>();
        player.Tap("cancelButton");
        Assert.Equal(0, player.Server.CountOf(LocalAppStore.BuyCall));
    }

    [Play("Whoever leaves a product before the server has told what is in the purse isn't followed by the answer")]
    public static void AnswerAfterLeaving(Player player)
    {
        player.Start(Saves.Season3);
        player.SetPocketMoney(PriceOfHandful - 1);
        Assert.False(LooksPayable(player));
        player.Server.Delay(LocalAppStore.PurseCall, 1);
        foreach (var left in new[] { PriceOfHandful - 1, PriceOfHandful })
        {
            player.SetPocketMoney(left);
            player.TapProduct(Handful);
            player.Tap("confirmButton");
            player.Escape();
            player.Wait(2);
            Assert.False(player.Sees<GenericTooltip>() || player.Sees<PracticePurchaseSheet>());
        }
    }

    [Play("Who has neither eggs nor pocket money isn't led to the store, but told when there is enough")]
    public static void NeitherEggsNorPocketMoney(Player player)
    {
        player.Start(Saves.Season8);
        player.SetAmount(CurrencyIds.Eggs, 0);
        player.SetAmount(CurrencyIds.Beer, 0);
        player.SetPocketMoney(0);
        player.Services.ShowCardDetails(player.Card(CardIds.Countess));
        player.Wait(1);
        player.Tap("upgradeButton");
        player.Tap("buyAllButton");
        player.See<BuyCurrencyDialog>();
        player.Wait(0.5f);
        Assert.False(Player.LooksPayable(player.Find("showMeButton")));
        player.Tap("showMeButton");
        player.See("It will be enough on");
        player.Wait(0.5f);
        player.Shot("when");

        player.SetPocketMoney(1000);
        player.Tap("showMeButton");
        player.See<StoreScreenView>();
    }

    [Play("An offer for pocket money waits until a purse that was empty when it came can pay it")]
    public static void OfferWaitsForPocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.SetPocketMoney(0);
        player.KeepOnlyOffer(OfferTaps.Founders);
        player.OpenOffers();
        Assert.False(Player.LooksPayable(player.Find("offerButton")));
        player.Tap("offerButton");
        player.See($"<sprite=0> 0. Enough on {DayIn(player, days: 2)}");
        player.Tap("buyOfferButton");
        player.See($"It will be enough on {DayIn(player, days: 2)}");
        player.Wait(1);
        player.Shot("too early");
        player.Escape();

        player.Minimise(TimeSpan.FromDays(2));
        player.CloseGreetings();
        player.Tap("homeButton");
        player.Tap("offerBubble");
        player.Tap("buyOfferButton");
        player.Tap("payButton");
        player.ReceiveGoods();
    }

    private static string DayIn(Player player, int days) =>
        player.Stage.Clock.UtcNow.ToLocalTime().AddDays(days).ToString("d MMMM", CultureInfo.InvariantCulture);

    private static bool LooksPayable(Player player) => Player.LooksPayable(player.LookAtProduct(Handful).button!.Object);

    private static void OpenSheet(Player player)
    {
        player.TapProduct(Handful);
        player.Tap("confirmButton");
        player.See<PracticePurchaseSheet>();
        player.Wait(0.5f);
    }
}
