using Tessaro.Engine;

namespace Vantor.Play;

public static class AccountPlays
{
    [Play("A game moves to a second installation by its code, and each side of the conflict is kept in turn")]
    public static void Accounts(Player player)
    {
        foreach (var (keeps, seasonsCompleted) in new[] { ("remoteData", 2), ("localData", 0) })
        {
            player.Start(Saves.Season3);
            var code = SignInWithOwnCode(player);

            player.Close();
            player.UseDevice("laptop");
            player.Reopen();
            player.Services.ShowAccountTransfer(); // a new player has no gear yet
            TapSignIn(player);
            Enter(player, "otherCode", "91D0 6C2E");
            player.Tap("signInButton");
            player.See("A code has 32 characters: 0 to 9 and A to F.");
            player.Find("otherCode").Get<InputField>()!.Text = string.Join(
                ' ',
                code.ToLowerInvariant().Chunk(4).Select(group => new string(group))
            );
            player.Tap("signInButton");
            player.See("Season 3");
            player.CheckShapes<LinkConflictDialog>();
            player.Tap($"{keeps}/keepButton");
            player.CheckShapes<LinkSuccessDialog>();
            player.Tap("reloadButton");
            player.WaitUntil(() => !player.IsInGame, "restart");
            player.WaitForGame();
            Assert.Equal(seasonsCompleted, SeasonsCompleted(player));

            player.Close();
            player.UseDevice("first");
            player.Reopen();
            Assert.Equal(2, SeasonsCompleted(player));
        }
    }

    [Play("A sign-in that is cancelled, refused, silent, late or not linked leaves the player signed out, and says so")]
    public static void AccountsInTrouble(Player player)
    {
        player.Start(Saves.Season3);
        var platform = player.Stage.Get<LocalGameService>();
        OpenSheet(player);
        player.Wait(TransferDialog.FIRST_PARTY_TIMEOUT + 1); // typing a code takes its time
        player.Tap("cancelButton");

        player.Server.Fail("linkGameServiceId");
        foreach (
            var trouble in new[]
            {
                (StandInAnswer.Refusal, 0),
                (StandInAnswer.Silence, 0),
                (StandInAnswer.Success, 11),
                (StandInAnswer.Success, 0),
            }
        )
        {
            (platform.Answer, platform.Delay) = trouble;
            TapSignIn(player);
            player.Tap("signInButton");
            player.Wait(12);
            LeaveError(player);
            Assert.False(platform.IsAuthenticated);
        }
    }

    [Play("A player joins the social network under a name, is still there after a restart, and leaves it")]
    public static void SocialNetwork(Player player)
    {
        player.Start(Saves.Season3);
        TapSetting(player, "socialButton");
        player.Wait(1);
        Enter(player, "playerName", "Night Mayor");
        player.CheckShapes<SocialSignInSheet>();
        player.Tap("signInButton");
        player.CheckShapes<FacebookConfirmationDialog>();
        player.Tap("continueButton");
        Assert.Contains("Night Mayor", Friends(player));

        player.CloseAndRestart();
        TapSetting(player, "socialButton");
        player.CheckShapes<FacebookConfirmationDialog>();
        player.Tap("continueButton");
        player.SeeNo<SettingsDialog>();
        Assert.DoesNotContain("Night Mayor", Friends(player));
    }

    [Play("A deletion that fails loses nothing; one that succeeds leaves a new player")]
    public static void DeleteAccount(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.Fail("deleteUserData");
        Delete(player);
        player.Wait(8);
        LeaveError(player);
        Assert.True(VantorPlayerPrefs.GetAcceptedTOS());
        player.Server.Recover();
        player.SaveNow();

        Delete(player);
        player.CheckShapes<DeleteAccountConfirmationDialog>();
        Assert.False(VantorPlayerPrefs.GetAcceptedTOS());
        player.Tap("okButton");
        player.CloseAndRestart();
        Assert.Equal(0, SeasonsCompleted(player));
    }

    private static string SignInWithOwnCode(Player player)
    {
        OpenSheet(player);
        player.CheckShapes<AccountCodeSheet>();
        player.Tap("copyButton");
        player.Tap("signInButton");
        player.See("Signed in to Alley Pass");
        player.CheckShapes<TransferDialog>();
        return player.Stage.Get<Device>().Clipboard;
    }

    private static void OpenSheet(Player player)
    {
        TapSetting(player, "transferButton");
        TapSignIn(player);
    }

    private static void TapSignIn(Player player)
    {
        player.Tap("gameServicesSignInButton");
        player.Wait(1); // the sheet slides in
    }

    private static void Delete(Player player)
    {
        TapSetting(player, "deleteAccountButton");
        Enter(player, "inputField", "DELET");
        Assert.False(
            player
                .See<DeleteAccountContentsDialogView>()
                .Object.GetBelow<TzoButton>()
                .Single(button => button.Object.Name == "deleteAccountButton")
                .isEnabled
        );
        player.Type("E");
        player.Shot("delete");
        player.Tap("deleteAccountButton");
        player.Wait(1);
        player.Shot("deleting");
    }

    private static void TapSetting(Player player, string button)
    {
        if (!player.Sees<SettingsDialog>())
            player.Tap("settingsButton");
        player.Tap(button);
    }

    private static void Enter(Player player, string field, string text)
    {
        player.Tap(field);
        player.Type(text);
    }

    private static void LeaveError(Player player)
    {
        player.See<ServiceConnectionErrorDialog>();
        player.Tap("continueButton");
        player.SeeNo<ServiceConnectionErrorDialog>();
    }

    private static int SeasonsCompleted(Player player) =>
        player.Services.screenController.content.vantorContentSavedData.totalSeasonsCompleted;

    private static IEnumerable<string> Friends(Player player)
    {
        IReadOnlyList<HostedLeaderboardEntry>? rows = null;
        new ServerHostedBackend(player.Services.backendManager).GetFriendLeaderboard(
            "any",
            null,
            100,
            found => rows = found,
            error => Assert.Fail(error.Message)
        );
        player.WaitUntil(() => rows is not null, "board of friends");
        return rows!.Select(row => row.DisplayName);
    }
}
