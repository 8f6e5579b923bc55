using Vantor.Server;

namespace Vantor.Play;

/// <summary>Shopping, for any play.</summary>
public static class StoreTaps
{
    /// <summary>Goes to the store and scrolls to the product.</summary>
    public static ProductView LookAtProduct(this Player player, string productId)
    {
        var screens = player.Services.screenController;
        var hasArrived = false;
        screens.ScrollToStoreItem(productId, true, new(AutoScrollAlignment.TargetCentered, true, true), () => hasArrived = true);
        player.WaitUntil(() => hasArrived, $"tile of {productId}");
        player.Wait(0.1f);
        return screens.storeScreen!.FindProductView(productId)!;
    }

    /// <summary>Clicks the middle of its tile, where there is no button.</summary>
    public static void TapProduct(this Player player, string productId)
    {
        player.WaitForDialogsToGo();
        player.TapOver(player.LookAtProduct(productId).Object);
    }

    public static void WaitForDialogsToGo(this Player player)
    {
        player.WaitUntil(
            () => !player.Services.viewManager.TryGetAll<IView, IViewData>().OfType<IDialog>().Any(),
            "end of the dialogs"
        );
        player.Wait(0.3f);
    }

    public static int PocketMoney(this Player player)
    {
        var left = 0;
        player.Server.WithPlayer(stored => left = new Purse(stored, new PocketMoney(0, 0)).Left);
        return left;
    }

    public static void SetPocketMoney(this Player player, int amount) =>
        player.Server.WithPlayer(stored => new Purse(stored, new PocketMoney(0, 0)).Left = amount);

    /// <summary>Buys on the practice sheet, once that has risen into the window. The player has pocket money for everything.</summary>
    public static void PayOnSheet(this Player player)
    {
        player.See<PracticePurchaseSheet>();
        player.SetPocketMoney(1000);
        player.Wait(0.3f);
        player.Tap("payButton");
    }
}
