/*
 * Covers the time between the click that lights the fire and the fire itself, when finished goals
 * still have to be paid. Most plays start from TwoGoalsDone, light the fire with Light, disturb
 * the game in some way, and end in SeeCrateAndFire, which expects the crate, its cards and then
 * the fire. LeaveGoalsUnclaimed prepares that save by playing on without collecting.
 */
namespace Vantor.Play;

/// <summary>From the click that lights the fire until it burns. Meanwhile goals are paid, and the player may click on.</summary>
public static class LitFirePlays
{
    /// <summary>The fire can be lit, and two goals are done. The second pays a crate.</summary>
    private static readonly Save TwoGoalsDone = new(nameof(TwoGoalsDone), () => Saves.BeforeThirdFire, LeaveGoalsUnclaimed);

    /// <summary>
    /// The three pauses put the change of page at an early, a middle and a late moment of the
    /// payment.
    /// </summary>
    [Play("Who lights the fire and goes to another page meanwhile is led back, and sees every goal paid and the fire")]
    public static void OtherPageAfterLighting(Player player)
    {
        foreach (var (tab, pause) in new[] { ("storeButton", 0.2f), ("gangCardsButton", 0.8f), ("schemeCardsButton", 1.4f) })
        {
            player.Start(TwoGoalsDone);
            player.Wait(1);
            Light(player);
            player.Wait(pause);
            player.Tap(tab);
            SeeCrateAndFire(player);
        }
    }

    [Play("Nor do clicks on the tabs in each frame keep the crate or the fire away")]
    public static void TabsAllTheTimeAfterLighting(Player player)
    {
        player.Start(TwoGoalsDone);
        player.Wait(1);
        // The places are looked up before the fire is lit, so the clicks need no search for the
        // buttons later on.
        var tabs = new[] { "storeButton", "gangCardsButton" }.Select(player.Find).Select(player.PlaceOf).ToArray();
        Light(player);
        // The crate's page has to come first and the fire's second. Clicking stops in between,
        // since the crate must be opened and its cards seen.
        ClickUntil(ScreenId.Gacha);
        player.OpenCrate();
        player.SeeCardsThrough();
        ClickUntil(ScreenId.DumpsterFire);

        void ClickUntil(ScreenId page)
        {
            // The clicks alternate: 0 goes to the store, 1 to the gang's cards, 2 to the store
            // again. After 400 without the page, the play fails.
            for (var clicks = 0; player.Services.screenController.currentScreen != page; clicks++)
            {
                Assert.True(clicks < 400, $"{page} doesn't come.");
                player.TapInOneFrame([tabs[clicks % tabs.Length]]);
            }
        }
    }

    [Play("A fire that is lit while the schemes show what a new card brings pays the hidden goals, too")]
    public static void LitDuringCardEffects(Player player)
    {
        player.Start(TwoGoalsDone);
        player.Wait(1);
        player.Tap("ascendButton");
        player.WaitUntil(() => player.CanTap("ConfirmButton"), "prompt");
        // Started while the prompt is open, so that the schemes are already busy with the card
        // when the fire is confirmed.
        player.Services.presentationManager.InitUpgradingCardUnlockPresentation(
            player.Services.currencyManager.GetCurrencyConnector(CardIds.Founder),
            null
        );
        player.Tap("ConfirmButton");
        SeeCrateAndFire(player);
    }

    /// <summary>
    /// Opening the prompt again has to call off the first decision. Both ways out of it are tried,
    /// each from a fresh start.
    /// </summary>
    [Play("Whoever opens the fire's window again after lighting it decides anew: no other way out of it burns the season")]
    public static void SecondThoughts(Player player)
    {
        foreach (var wayOut in new[] { "UpgradeButton", "xButton" })
        {
            player.Start(TwoGoalsDone);
            player.Wait(1);
            Light(player);
            // Silence is the sign that the fire has been accepted; the home music must be back
            // once the player has changed their mind.
            Assert.Null(player.Music());
            player.Tap("ascendButton");
            player.Tap(wayOut);
            // Long enough for a fire that wasn't called off to show itself; it would keep the
            // player from the schemes page checked below.
            player.Wait(4);
            player.TapFirstOf("homeButton");
            player.Wait(1);
            Assert.Equal((ScreenId.Scheme, "mus_homescreen"), (player.Services.screenController.currentScreen, player.Music()));
            // Lighting it again must still pay the crate, so calling off the fire has neither lost
            // the goals nor blocked it.
            Light(player);
            SeeCrateAndFire(player);
        }
    }

    [Play(
        "Who clicks on where the fire was lit still sees the hand that shows what to do, until a click is meant for the dumpster"
    )]
    public static void QuickClicksIntoFire(Player player)
    {
        // The clicks all land where ConfirmButton was. After three the hand must still be there,
        // after five it must be gone.
        foreach (var clicks in new[] { 3, 5 })
        {
            player.Start(Saves.BeforeThirdFire);
            player.Tap("ascendButton");
            player.WaitUntil(() => player.CanTap("ConfirmButton"), "prompt");
            var place = player.PlaceOf(player.Find("ConfirmButton"));
            player.ClickAt(place.X, place.Y, clicks);
            player.Wait(1);
            player.Shot($"{clicks}");
            Assert.Equal(clicks == 3, player.Sees<HandView>()); // five also put the fire out
        }

        // The counterpart: a single click on the dumpster, once the fire is up, does remove the
        // hand.
        player.Start(Saves.BeforeThirdFire);
        player.LightFire();
        player.Tap("fireButton");
        player.SeeNo<HandView>();
    }

    /// <summary>
    /// Unlike LightFire, this doesn't wait for the reward view, because here the payment of the
    /// goals comes first.
    /// </summary>
    private static void Light(Player player)
    {
        player.Tap("ascendButton");
        player.Tap("ConfirmButton");
    }

    private static void SeeCrateAndFire(Player player)
    {
        player.OpenCrate();
        player.SeeCardsThrough();
        player.See<DumpsterFireRewardView>();
    }

    /// <summary>
    /// Lets the game run hour by hour until two goals can be claimed. The player's Leaves answers
    /// true to whatever it is asked, so the finished goals stay where they are. The count is taken
    /// before the first hour, and after 100 hours it gives up.
    /// </summary>
    private static void LeaveGoalsUnclaimed(LongGame game)
    {
        var player = new SensiblePlayer(game.Session) { Leaves = _ => true };
        for (var hours = 0; game.Session.Episode!.goals.Count(goal => goal is { canClaim: true }) < 2; hours++)
        {
            Assert.True(hours < 100, "The goals don't get done.");
            game.Pass(TimeSpan.FromHours(1));
            player.Act(isLeaving: true);
        }
    }
}
