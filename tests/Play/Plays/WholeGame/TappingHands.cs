/*
 * Turns a player's decisions into taps. Deeds on a scheme go through TapOn, which makes sure that
 * they are still wanted, and deeds on other screens start with GoTo and go on with TapInTurn. A
 * tap alone proves nothing, so crates and copies are counted in Deeds only if a measured amount
 * has grown. Few methods report a failure, so a caller has to look at the game's state again to
 * learn what came of a deed.
 */
namespace Vantor.Play;

/// <summary>
/// Does everything by clicks. A scene or an offer may get in the way at any moment. Then the deed is dropped, and tried again the
/// next time.
/// </summary>
internal sealed class TappingHands(Player player, Deeds deeds) : IHands
{
    private const float Pause = 0.4f;

    private ScreenController Screens => player.Services.screenController;

    public void Collect(VantorScheme scheme) =>
        TapOn(scheme, "collectPayoutButton", () => scheme.businessStateType is BusinessStateType.WaitToCollect);

    public void Buy(VantorScheme scheme)
    {
        if (TapOn(scheme, "button", scheme.CanBuy))
            player.Wait(1);
    }

    public void Automate(VantorScheme scheme)
    {
        if (
            TapOn(scheme, "automateBubble", () =>
                Screens.content.vantorContentSavedData.automationEnabled && scheme.CanAutomate()
            )
        )
            TapInTurn("automateButton");
    }

    public void BuyCustomers(VantorScheme scheme, int count)
    {
        player.ReturnToSchemes();
        // Takes the max mode if the scheme can't take a quarter more than asked. For a count of 10
        // that is 10 + 10 / 4 = 12 steps, and for 3 it is just 3, as the division drops the rest.
        var wantsAll = count > 1 && !scheme.CanIncrementProgression(count + count / 4);
        if (player.See<NavBarView>().maxMode != wantsAll)
            player.TapFirstOf("maxButton");

        var target = scheme.businessSavedData.progression + count;
        bool WantsMore() => scheme.businessSavedData.progression < target && scheme.CanIncrementProgression(1);
        // One tap may bring several steps, so the target is checked before each. The count limits
        // the taps in case they have no effect.
        for (var taps = 0; taps < count && TapOn(scheme, "buyProgressButton", WantsMore); taps++) { }
    }

    public void ClaimGoal(int slot)
    {
        player.ReturnToSchemes();
        if (player.GoalTile(slot) is { isReadyToClaim: true } tile)
            player.TapOver(tile.Object);

        player.Wait(Pause);
        player.ReturnToSchemes();
    }

    public void Upgrade(VantorCurrency card)
    {
        var isScheme = card.currencyType is VantorCurrencyType.Scheme;
        if (!GoTo<CardScreenView>(isScheme ? "schemeCardsButton" : "gangCardsButton"))
            return;

        // Unlike a blocked screen, a card that can't be found fails the play.
        Assert.True(player.TapCard(card), $"{card.upgradeableId} is on no screen.");
        TapInTurn(isScheme ? "price/upgradeButton" : "upgradeButton");
    }

    public void Open(TimerGachaReward freeCrate)
    {
        // The time of the last opening serves as the measure, as it grows when a crate is opened.
        if (Screens.timerGachaEnabled && GoTo<StoreScreenView>("freeCrateButton"))
            deeds.CountIfItGains(
                Deed.OpenedFreeCrate,
                () => Screens.content.vantorContentSavedData.timerGachaLastOpenedTime,
                () => TapInTurn("openButton")
            );
    }

    public void BuyCopy(string cardId)
    {
        if (!GoTo<StoreScreenView>("storeButton"))
            return;

        var shelf = Screens.storeScreen!.categories.OfType<BuyCardsCategoryView>().Single();
        player.ScrollAndTap(shelf.purchasableCards.First(tile => tile.currency!.currencyData.id == cardId).Object);
        deeds.CountIfItGains(Deed.BoughtCopy, () => player.AmountOf(cardId), () => TapInTurn("purchaseButton"));
    }

    /// <summary>
    /// The sum over all cards is measured, so it doesn't matter which ones the crate held.
    /// </summary>
    public void BuyCrate(string productId) =>
        deeds.CountIfItGains(Deed.BoughtCrate, player.CopiesOfAllCards, () => BuyProduct(productId, "purchaseButton"));

    public void BuyCash(string productId) => BuyProduct(productId, "purchaseButton");

    /// <param name="buttons">What is clicked after the product's tile.</param>
    public void BuyProduct(string productId, params string[] buttons)
    {
        if (!GoTo<StoreScreenView>("storeButton"))
            return;

        player.ScrollAndTap(Screens.storeScreen!.FindProductView(productId)!.button!.Object);
        TapInTurn(buttons);
    }

    /// <returns>False if the season hasn't opened that screen yet, or a pop-up has come between.</returns>
    public bool GoTo<TScreen>(string button)
        where TScreen : class
    {
        player.ReturnToSchemes();
        player.TapFirstOf(button);
        player.Wait(Pause);
        // The tap's own result is ignored: what counts is that the screen is there, with no dialog
        // and no scene over it.
        return player.Sees<TScreen>() && player.Services.dialogManager.activeDialogCount == 0 && player.Scene() is null;
    }

    /// <summary>Clicks the buttons as they appear, and goes back to the schemes.</summary>
    public void TapInTurn(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            player.Wait(Pause);
            // A button that doesn't appear costs five tries with a pause of 0.4 after each, and is
            // then skipped. The buttons after it are still tried.
            for (var tries = 0; tries < 5 && !player.TapFirstOf(button); tries++)
                player.Wait(Pause);
        }

        player.Wait(Pause);
        player.ReturnToSchemes();
    }

    /// <summary>
    /// True means that the tap was made, not that the game has answered it.
    /// </summary>
    private bool TapOn(VantorScheme scheme, string button, Func<bool> isWanted)
    {
        // Asked before the return to the schemes, so that an unwanted deed costs no taps.
        if (!isWanted())
            return false;

        player.ReturnToSchemes();
        if (!isWanted())
            return false; // the tutorial had it done meanwhile

        player.TapOn(scheme, button);
        return true;
    }
}
