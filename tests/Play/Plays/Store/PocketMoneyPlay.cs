namespace Vantor.Play;

public static class PocketMoneyPlay
{
    private const string Handful = "Product1";
    private const int PriceOfHandful = 10;
    private const int EggsInHandful = 35;

    [Play("Pocket money pays for one pack. The next is declined, takes nothing, and can be bought on the next day")]
    public static void PocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.ExpectRefusal(LocalAppStore.BuyCall);
        player.SetAmount(CurrencyIds.Eggs, 0);
        player.SetPocketMoney(PriceOfHandful + 1);
        Buy(player, pocketMoney: PriceOfHandful + 1);
        player.See<MessageQueueItemDialog>();
        player.CloseGreetings();

        Assert.True(Player.LooksPayable(player.LookAtProduct(Handful).button!.Object));
        Buy(player, pocketMoney: 1);
        player.See("That is more than your pocket money");
        player.Wait(0.5f);
        player.Shot("declined");
        Assert.Equal(EggsInHandful, player.AmountOf(CurrencyIds.Eggs));

        player.CloseAndRestart(TimeSpan.FromDays(1));
        player.CloseGreetings();
        Buy(player, pocketMoney: PriceOfHandful + 1);
        player.See<MessageQueueItemDialog>();
        player.CloseGreetings();
        Assert.Equal(2 * EggsInHandful, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("The payment sheet works without the balance, too, and may be gone when the server tells it")]
    public static void UnknownPocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.Delay(LocalAppStore.PurseCall, 1, times: 1);
        OpenSheet(player);
        player.Tap("cancelButton");
        player.Wait(2);

        player.Server.Refuse(LocalAppStore.PurseCall, times: 1);
        player.Tap("confirmButton");
        player.PayOnSheet();
        player.See<MessageQueueItemDialog>();
    }

    [Play("An offer that pocket money couldn't pay stays until it can")]
    public static void OfferWaitsForPocketMoney(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.ExpectRefusal(LocalAppStore.BuyCall);
        player.SetPocketMoney(0);
        player.KeepOnlyOffer(OfferTaps.Founders);
        player.Tap("offerBubble");
        player.Tap("buyOfferButton");
        player.Tap("payButton");
        player.See("That is more than your pocket money");
        player.Escape();
        player.SeeNo<SimpleMessageDialog>();
        player.Escape();

        player.Minimise(TimeSpan.FromDays(2));
        player.CloseGreetings();
        player.Tap("homeButton");
        player.Tap("offerBubble");
        player.Tap("buyOfferButton");
        player.Tap("payButton");
        player.ReceiveGoods();
    }

    private static void Buy(Player player, int pocketMoney)
    {
        OpenSheet(player);
        player.See($"Your pocket money: <sprite=0> {pocketMoney}");
        player.Shot($"sheet {pocketMoney}");
        player.Tap("payButton");
    }

    private static void OpenSheet(Player player)
    {
        player.TapProduct(Handful);
        player.Tap("confirmButton");
        player.See<PracticePurchaseSheet>();
        player.Wait(0.5f);
    }
}
