/*
 * Opens the game's dialogs one after another and handles them as hastily as a player can, with
 * Escape at changing moments and with double clicks. The two plays only supply the lists of
 * actions that open dialogs; Hurry does the rest, and after each attempt Leave makes sure that the
 * game can still be used. Since an action is run many times, it must be able to open its dialog
 * afresh on each call.
 */
using Tessaro.Engine;

namespace Vantor.Play;

public static class HurryPlays
{
    /// <summary>
    /// At 60 frames a second this is 0.3 seconds. Hurry tries frames 0 to 17, so its longest wait
    /// before an Escape is 17 / 60, about 0.28 seconds.
    /// </summary>
    private const int FramesOfTransition = 18;

    /// <summary>They leave the game.</summary>
    private static readonly string[] WaysOut = ["redButton"];

    [Play("Behind the gear, Escape in any frame and double clicks on each button leave a game that can be played")]
    public static void GearInAHurry(Player player)
    {
        player.Start(Saves.Season3);
        Hurry(player, DialogsBehindGear(player.Services));
    }

    [Play("Escape in any frame and double clicks on each button of the game's other dialogs leave a game that can be played")]
    public static void DialogsInAHurry(Player player)
    {
        player.Start(Saves.Season8);
        Hurry(player, DialogsOfAlley(player));
    }

    /// <summary>
    /// Takes each dialog through two rounds: first 18 openings with Escape, then one opening to
    /// list the buttons and one more for each button. A dialog with three buttons is opened 22
    /// times.
    /// </summary>
    private static void Hurry(Player player, Action[] dialogs)
    {
        foreach (var open in dialogs)
        {
            for (var frame = 0; frame < FramesOfTransition; frame++)
            {
                open();
                // At frame 0 both Escapes follow the opening without delay. Later frames move the
                // first further into the opening, and the second equally far behind the first.
                player.Wait(frame / 60f);
                player.Escape();
                player.Wait(frame / 60f);
                player.Escape();
                Leave(player);
            }

            open();
            player.Wait(0.7f);
            // Names are kept instead of the objects, because the dialog is opened anew for each
            // button. ToArray has to read them while the dialog is still open.
            var buttons = player.Tappables().Where(IsButton).Select(ButtonLog.NameOf).Distinct().ToArray();
            Leave(player);
            foreach (var button in buttons)
            {
                open();
                player.Wait(0.7f);
                // Looked up again in the dialog that is open now. If the button is missing this
                // time, First throws.
                var place = player.PlaceOf(player.Tappables().First(target => ButtonLog.NameOf(target) == button));
                player.TapAt(place.X, place.Y);
                // Goes to the same spot without a wait, so it meets whatever the first tap has
                // left or put there.
                player.TapAt(place.X, place.Y);
                // The window is made wider and then narrow again while the tap's effects are still
                // under way, so the layout has to cope with a change at that moment.
                player.Resize(960, 1280);
                player.Wait(0.5f);
                player.Resize(720, 1280);
                Leave(player);
            }
        }
    }

    /// <summary>
    /// Leaves out things that can be tapped but have no TzoButton, and the buttons that would quit
    /// the game and so end the play.
    /// </summary>
    private static bool IsButton(SceneObject target) => target.Get<TzoButton>() is not null && !WaysOut.Contains(target.Name);

    /// <summary>
    /// Only the services are needed here, so these dialogs don't depend on the progress of the
    /// save.
    /// </summary>
    private static Action[] DialogsBehindGear(ScreenServices services) =>
        [
            () => services.OpenDialog<SettingsDialog>(dialog => dialog.Init(services)),
            () => services.OpenDialog<CreditsDialog>(dialog => dialog.Init(services)),
            () => services.ShowRateAppDialog(),
            services.ShowAccountTransfer,
            services.ShowAccountDeletion,
            services.ShowFreeEggsDialog,
            services.screenController.ShowQuitDialog,
            () => services.screenController.ShowNotice("A notice", "It says something."),
            () => services.ShowServerError(),
            () => StandInSheet.Show<AccountCodeSheet>(services, sheet => sheet.Init(services, new string('A', 32), _ => { })),
            () => StandInSheet.Show<SocialSignInSheet>(services, sheet => sheet.Init(services, "Mayor", _ => { })),
            () => services.OpenDialog<FacebookConfirmationDialog>(dialog => dialog.Init(services, isLogIn: false)),
            () => services.OpenDialog<FacebookConfirmationDialog>(dialog => dialog.Init(services, isLogIn: true)),
            () => services.OpenDialog<FacebookLoginDialog>(dialog => dialog.Init(services, "", isInitialLogIn: true)),
            () => services.OpenDialog<FacebookLoginDialog>(dialog => dialog.Init(services, "", isInitialLogIn: false)),
            () =>
                services.OpenDialog<LinkConflictDialog>(dialog =>
                    dialog.Init(services, new UserDataPreview(1, 2, 3, 4, 5), new UserDataPreview(1, 2, 3, 4, 5))
                ),
            () =>
                new PlayfabTitleNewsManager(services, new Lifetime(), fromSettings: true).FetchAndProcessTitleNews(5, null, null),
        ];

    private static Action[] DialogsOfAlley(Player player)
    {
        var (services, cards) = (player.Services, player.Services.currencyManager);
        var events = player.Game.Resolve<EventManager>();
        // The first scheme supplies the cards used below, while the last one is for the dialog
        // that lists what a scheme still requires.
        var (first, last) = ((VantorScheme)player.Season.businesses[0], (VantorScheme)player.Season.businesses[^1]);
        var crate = (VantorGachaRewardData)services.dataManager.GetData<IRewardData>("Reward711");
        var schemeCard = cards.GetVantorCurrency(first.GetSchemeUnlockRequirement());
        // Takes the first automation requirement, so the scheme must have at least one.
        var runner = cards.GetVantorCurrency(
            first.businessBalanceData.upgradeableCurrencyAutomationRequirements[0].upgradeableCurrencyId
        );
        // The objects found above are shared by the repeated openings; only the dialogs are made
        // anew. The order counts, as the note at the end says.
        return
        [
            () => SchemeRequirementsDialog.Show(last, services),
            () => services.OpenWindow<AutomationDialog>(dialog => dialog.Init(first, runner, services)),
            () => services.ShowSchemeCardDetails(schemeCard),
            () => services.ShowCardDetails(cards.GetVantorCurrency(CardIds.Founder)),
            () => services.ShowGangPerkInfo(VantorEconomy.CATEGORY_BEER_POWER, card: null, showUpgradeButton: false),
            () => GachaProductOddsDialog.Show(crate, new Lifetime(), services),
            () => services.OpenWindow<BurnCardsInfoDialog>(dialog => dialog.Init(showUpgradeButton: true, services)),
            () => services.ShowNoAdAvailableDialog(() => { }),
            () => events.ShowEventPreShowDialog(Fair.ContentId),
            () => events.ShowEventEntryDialog(Fair.ContentId), // the last one, since its button leads to the fair
        ];
    }

    /// <summary>
    /// Ends an attempt from whatever page or dialog it led to. Besides open dialogs it looks for
    /// blocked input, since a game without any dialog can still refuse clicks.
    /// </summary>
    private static void Leave(Player player)
    {
        player.Wait(0.3f);
        player.ReturnToSchemes();
        Assert.Equal(
            (0, false),
            (player.Services.dialogManager.activeDialogCount, player.Services.dialogManager.GetStateInfo().inputIsBlocked)
        );
    }
}
