using System.Globalization;

namespace Vantor.Play;

public static class PocketMoneyPlay
{
    private const string Handful = "Product1";
    private const int PriceOfHandful = 10;
    private const int EggsInHandful = 35;

    [Play("Pocket money pays for one pack; the next is declined, until the day that the sheet has named")]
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
        player.ExpectError("pocket money isn't enough");
        OpenSheet(player);
        var tomorrow = player.Stage.Clock.UtcNow.ToLocalTime().AddDays(1);
        player.See(string.Create(CultureInfo.InvariantCulture, $"Enough on {tomorrow:d MMMM}"));
        player.Shot("not enough");
        player.Tap("payButton");
        player.See("That is more than your pocket money");
        player.Shot("declined");
        player.Escape();
        player.Escape();
        Assert.Equal(EggsInHandful, player.AmountOf(CurrencyIds.Eggs));

        player.CloseAndRestart(TimeSpan.FromDays(1));
        player.CloseGreetings();
        OpenSheet(player);
        player.Tap("payButton");
        player.See<MessageQueueItemDialog>();
        player.CloseGreetings();
        Assert.Equal(2 * EggsInHandful, player.AmountOf(CurrencyIds.Eggs));
    }

    private static bool LooksPayable(Player player) => Player.LooksPayable(player.LookAtProduct(Handful).button!.Object);

    private static void OpenSheet(Player player)
    {
        player.TapProduct(Handful);
        player.Tap("confirmButton");
        player.See<PracticePurchaseSheet>();
        player.Wait(0.5f);
    }
}
