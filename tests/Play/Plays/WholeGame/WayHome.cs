using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>What every player can do from anywhere in the game: get back to the schemes.</summary>
public static class WayHome
{
    private const float Pause = 0.25f;
    private const int MostTurns = 1200;

    private static readonly string[] ButtonsThatGoOn =
    [
        "EmbeddedErrorDialog/box/confirmButton", // the server was away
        "advanceButton", // first of these, because the summary's spent button may still lie beside it
        "ContinueButton",
        "fireButton",
        "continueButton",
        "goHomeButton",
        "claimButton",
        "collectPrizesButton",
    ];

    private static readonly string[] ButtonsThatClose =
    [
        "xButton",
        "closeButton",
        "fullScreenCloseButton",
        "backButton",
        "cancelButton",
        "GenericDialogButtonSingle",
    ];

    private static readonly (string Place, string Id)[] PlacesInBar =
    [
        ("beerDataInfo", CurrencyIds.Beer),
        ("eggsDataInfo", CurrencyIds.Eggs),
        ("cashDataInfo", CurrencyIds.Cash),
    ];

    /// <summary>Whether the schemes are on the screen and nothing is above them or about to come.</summary>
    public static bool IsAtSchemes(this Player player) =>
        player is { IsInGame: true, Game.Episode: not null }
        && player.Stage.Front == player.Stage
        && player.Services.screenController.currentScreen is ScreenId.Scheme
        && !player.Services.screenController.isCovered()
        && player.Services.dialogManager.activeDialogCount == 0
        && player.Services.presentationManager.activePresentation is null
        && !player.Sees<SpinnerBlockerView>()
        && !player.Stage.Root.GetBelow<InputBlockerView>().Any(blocker => blocker.isEnabled);

    /// <summary>Reads scenes, takes rewards and closes dialogs until the schemes can be played.</summary>
    public static void ReturnToSchemes(this Player player)
    {
        for (var turn = 0; !player.IsAtSchemes(); turn++)
        {
            if (turn == MostTurns)
                throw new PlayFailedException(
                    $"The way back to the schemes is shut. {(player.IsInGame ? Describe(player) : "The title stays.")}"
                );

            if (!player.IsInGame)
                GoOnWithStart(player);
            else if (CanFollowStory(player))
                player.FollowStory();
            else
                StepBack(player);
        }
    }

    /// <summary>Fails unless the currency bar shows what the player has, once all rewards have landed.</summary>
    public static void SeeBalancesInBar(this Player player)
    {
        var bar = player.See<CurrencyBarView>().Object;
        foreach (var (place, id) in PlacesInBar)
        {
            var info = bar.GetBelow<CurrencyDataInfo>(includeInactive: true).First(info => info.Object.Name == place).Object;
            var labels = info.GetBelow<Label>(includeInactive: true).ToList();
            player.WaitUntil(
                () => !info.IsActive || labels.Exists(label => Spellings(id, player.AmountOf(id)).Contains(label.Text)),
                $"balance of about {player.AmountOf(id)} in {place}, which says {labels[0].Text}"
            );
        }
    }

    /// <summary>Beer and eggs are written in full if they fit.</summary>
    private static string[] Spellings(string id, double amount) =>
        id == CurrencyIds.Cash
            ? [NumberFormatter.FormatDouble(Math.Floor(amount))]
            : [$"{amount:0}", NumberFormatter.FormatDouble(amount, 0, amount < 1e6 ? 0 : 1)];

    /// <summary>A dialog may lie on top of a scene, such as the news. An error also covers what a lesson points at.</summary>
    private static bool CanFollowStory(Player player) => player.AskedButton() is not null && !player.Sees<ErrorDialog>();

    private static void GoOnWithStart(Player player)
    {
        if (player.Stage.Get<AppState>().HasQuit)
            player.CloseAndRestart(); // the server asked for an update, and its page is open

        if (!player.TapFirstOf("agreeButton", "confirmButton") && player.Sees<ErrorDialog>())
            player.Escape();

        player.Wait(Pause);
    }

    private static void StepBack(Player player)
    {
        var hasDialog = player.Services.dialogManager.activeDialogCount > 0;
        if (player.TapFirstOf("CheatScreen/menu/closeButton", "AllCharacters/button"))
            return; // a cheat's question was answered with no, or a list closed
        if (hasDialog && player.Scene() is not null)
            player.TapFirstOf([.. ButtonsThatGoOn, .. ButtonsThatClose]); // Escape belongs to the scene
        else if (!hasDialog && player.Sees<GachaRewardsView>())
            player.TapAt(0.5f, 0.5f);
        else if (player.Sees<GenericTooltip>())
            player.TapAt(0.5f, 0.99f);
        else if (!player.TapFirstOf(ButtonsThatGoOn))
            Leave(player);

        player.Wait(Pause);
    }

    private static void Leave(Player player)
    {
        if (IsOnPage(player))
            player.TapFirstOf("homeButton"); // as a player does: Escape would lead home even if all clicks were dead
        else if (HasSomethingToLeave(player))
            player.Escape();
    }

    /// <summary>One of those with tabs, and nothing lies above it.</summary>
    private static bool IsOnPage(Player player) =>
        player.Stage.Front == player.Stage
        && player.Services.dialogManager.activeDialogCount == 0
        && !player.Sees<CardUnlockModifierPresentationPopup>()
        && player.Services.screenController.currentScreen is ScreenId.Store or ScreenId.GangCards or ScreenId.SchemeCards;

    /// <summary>On the schemes' screen, Escape would ask whether to quit.</summary>
    private static bool HasSomethingToLeave(Player player) =>
        player.Stage.Front != player.Stage
        || player.Services.dialogManager.activeDialogCount > 0
        || player.Services.screenController.currentScreen is not ScreenId.Scheme
        || player.Sees<CardUnlockModifierPresentationPopup>();

    private static string Describe(Player player) =>
        $"Screen: {player.Services.screenController.currentScreen}. "
        + $"Presentation: {player.Services.presentationManager.activePresentation}. "
        + $"Scene: {player.Scene()?.data.id}, picture {player.Scene()?.plotpoint?.currFrameIndex}. "
        + $"Views on top: {string.Join(", ", player.Stage.Front.Root.GetBelow<IDialog>().Select(dialog => dialog.GetType().Name))}. "
        + $"Tappable: {string.Join(", ", player.Tappables().Select(target => target.Path))}.";
}
