using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Server;

namespace Vantor.Play;

public static class AccountPlays
{
    [Play("A game moves to a second installation by its code, and each side of the conflict is kept in turn")]
    public static void Accounts(Player player)
    {
        foreach (
            var (keeps, seasonsCompleted, signsOut) in new[]
            {
                ("remoteData", 2, false),
                ("localData", 0, false),
                ("localData", 0, true),
            }
        )
        {
            player.Start(Saves.Season3);
            var code = SignInWithOwnCode(player);
            if (signsOut)
                player.Tap("gameServicesSignOutButton");

            player.Close();
            player.UseDevice("laptop");
            player.Reopen();
            OpenSheet(player);
            player.Fill("otherCode", "91D0 6C2E");
            player.Press(Key.Enter);
            player.See("A code has 32 characters: 0 to 9 and A to F.");
            player.Type("0"); // into the same field, without another click
            player.SeeNo("A code has 32 characters");
            SignInWith(player, (code[0] == '0' ? '1' : '0') + code[1..]);
            player.See("No game here has that code");
            player.Shot("mistyped");
            SignInWith(player, string.Join(' ', code.ToLowerInvariant().Chunk(4).Select(group => new string(group))));
            player.See("Season 3");
            player.CheckShapes<LinkConflictDialog>();
            player.Server.Delay("linkGameServiceId", 2, times: 1);
            player.Tap($"{keeps}/keepButton");
            player.Escape(); // too late: the choice is on its way
            player.CheckShapes<LinkSuccessDialog>();
            player.Tap("reloadButton");
            player.WaitUntil(() => !player.IsInGame, "restart");
            player.WaitForGame();
            Assert.Equal(seasonsCompleted, player.SeasonsCompleted());

            player.Close();
            player.UseDevice("first");
            player.Reopen();
            Assert.Equal(2, player.SeasonsCompleted());
            player.TapSetting("transferButton");
            player.Wait(1);
            Assert.Equal(keeps == "remoteData", player.Sees("Signed in to Alley Pass")); // or else the laptop has taken the code
            if (keeps == "remoteData")
                continue;

            player.Escape();
            Assert.NotEqual(code, SignInWithOwnCode(player));
        }
    }

    [Play(
        "A code that is copied from its sheet leads to its game without a sign-in; so does the next one, if another game takes it"
    )]
    public static void CopiedCode(Player player)
    {
        player.Start(Saves.Season3);
        var first = CopyCode();
        MoveTo("laptop", first);
        player.Tap("localData/keepButton"); // the laptop's game takes the code
        player.See<LinkSuccessDialog>();

        player.Close();
        player.UseDevice("first");
        player.Reopen();
        var second = CopyCode();
        Assert.NotEqual(first, second);
        MoveTo("third", second);

        string CopyCode()
        {
            OpenSheet(player);
            player.Tap("copyButton");
            player.Tap("cancelButton");
            return player.Stage.Get<Device>().Clipboard;
        }

        void MoveTo(string device, string code)
        {
            player.Close();
            player.UseDevice(device);
            player.Reopen();
            OpenSheet(player);
            SignInWith(player, code);
            player.See<LinkConflictDialog>();
        }
    }

    [Play(
        "A game that hears of a fair's results while \"Moved In\" is open goes on as itself, and the other game stays as it was"
    )]
    public static void MovingAtFairsEnd(Player player)
    {
        player.Start(Saves.InEvent);
        Boards.Score(player, 50_000);
        var end = player.FairRound().End;
        player.Close();
        player.UseDevice("laptop");
        player.Reopen();
        var code = SignInWithOwnCode(player);
        var (laptopsGame, cash) = (player.Services.userData.userID, player.AmountOf(CurrencyIds.Cash));

        player.Close();
        player.UseDevice("first");
        player.Reopen(end.AddSeconds(5) - player.Stage.Clock.UtcNow);
        player.CloseGreetings();
        Assert.False(player.See<EventRewardsNotificationView>().IsRewardReady);
        OpenSheet(player);
        SignInWith(player, code);
        player.Tap("remoteData/keepButton");
        player.See<LinkSuccessDialog>();
        var signIns = player.Server.CountOf("loadUser");
        player.LetPass(TimeSpan.FromMinutes(5));
        Assert.True(player.Server.CountOf("loadUser") > signIns);
        player.SaveNow();
        Assert.NotEqual(laptopsGame, player.Services.userData.userID);

        player.Tap("reloadButton");
        player.WaitUntil(() => !player.IsInGame, "restart");
        player.WaitForGame();
        Assert.Equal((laptopsGame, cash), (player.Services.userData.userID, player.AmountOf(CurrencyIds.Cash)));
    }

    [Play("A player at the fair who meets another game's code is shown their own season in the alley")]
    public static void MovingFromFair(Player player)
    {
        player.Start(Saves.InEvent);
        player.Close();
        player.UseDevice("laptop");
        player.Reopen();
        var code = SignInWithOwnCode(player);

        player.Close();
        player.UseDevice("first");
        player.Reopen();
        Assert.True(player.Services.screenController.content.vantorContentData.isEvent);
        OpenSheet(player);
        SignInWith(player, code);
        var seasons = player.See<LinkConflictDialog>().Object.GetBelow<Label>().Select(label => label.Text).ToArray();
        Assert.Contains("Season 1", seasons);
        Assert.Contains("Season 3", seasons);
        player.Shot("conflict");
    }

    [Play("A move that is left, killed or never answered loses neither game")]
    public static void MovingInTrouble(Player player)
    {
        player.Start(Saves.Season3);
        var code = SignInWithOwnCode(player);
        player.Close();
        player.UseDevice("laptop");
        player.Reopen();

        OpenSheet(player);
        player.Server.Fail("isAccountCodeKnown");
        SignInWith(player, code);
        player.Wait(8);
        player.See("can't be checked just now");
        player.Server.Recover();
        SignInWith(player, code);
        player.See<LinkConflictDialog>();
        player.KillAndRestart();

        OpenSheet(player);
        player.Tap("copyButton");
        Assert.NotEqual(code, player.Stage.Get<Device>().Clipboard);
        SignInWith(player, code);
        player.See<LinkConflictDialog>();
        player.Wait(0.5f);
        player.Escape();
        player.SeeNo<LinkConflictDialog>();

        OpenSheet(player);
        SignInWith(player, code);
        player.See<LinkConflictDialog>();
        player.Server.LoseReply("linkGameServiceId");
        player.Tap("remoteData/keepButton");
        player.Wait(8);
        player.LeaveError();
        player.Escape(); // the server may have done it, and then the next start would open the other game
        player.Wait(0.5f);
        player.Server.Recover();
        player.Tap("localData/keepButton");
        player.See<LinkSuccessDialog>();
        player.CloseAndRestart();
        Assert.Equal(0, player.SeasonsCompleted());

        player.Close();
        player.UseDevice("first");
        player.Reopen();
        Assert.Equal(2, player.SeasonsCompleted());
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
            player.LeaveError();
            Assert.False(platform.IsAuthenticated);
        }
    }

    [Play("A server that stays silent, and a restart under any of the waits, leave a game that can be played")]
    public static void AccountsInterrupted(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.Silence("linkGameServiceId");
        player.Server.Silence("deleteUserData");
        player.Server.Silence("getTitleNews");
        Action<Player>[] waits = [SignInUnheard, Delete, player => player.TapSetting("newsButton")];
        foreach (var begin in waits)
        {
            begin(player);
            player.LetPass(TimeSpan.FromMinutes(2));
            player.LeaveError();
            player.Escape();
            player.Wait(0.5f);
        }

        foreach (var begin in waits.Append(SignOutAndOpenSheet))
        {
            begin(player);
            player.Wait(2);
            player.Services.screenController.HardReset();
            player.WaitUntil(() => !player.IsInGame, "restart");
            player.WaitForGame();
            player.CloseGreetings();
            player.LetPass(TimeSpan.FromMinutes(2));
            Assert.Equal((2, 0), (player.SeasonsCompleted(), player.Services.dialogManager.activeDialogCount));
            player.SaveNow();
        }

        static void SignInUnheard(Player player)
        {
            OpenSheet(player);
            player.Tap("signInButton");
        }

        static void SignOutAndOpenSheet(Player player) // the server has linked the code by now
        {
            player.TapSetting("transferButton");
            player.Tap("gameServicesSignOutButton");
            TapSignIn(player);
        }
    }

    [Play("A deletion that fails loses nothing; one that succeeds leaves nothing of the player on the server")]
    public static void DeleteAccount(Player player)
    {
        player.Start(Saves.Season3);
        player.Server.Fail("deleteUserData");
        Delete(player);
        player.Wait(8);
        player.LeaveError();
        Assert.True(VantorPlayerPrefs.GetAcceptedTOS());
        player.Server.Recover();
        player.SaveNow();
        string[] traces = [PlayerID.GetPlayerID(), "Episode3"];
        Assert.All(traces, trace => Assert.True(IsStored(player, trace), trace));
        player.Server.LoseReply("deleteUserData", times: 1);
        Delete(player);
        player.Escape();
        player.Wait(4);
        player.CheckShapes<DeleteAccountConfirmationDialog>();
        Assert.False(VantorPlayerPrefs.GetAcceptedTOS());
        player.Tap("okButton");
        Assert.True(player.Stage.Get<AppState>().HasQuit);
        Assert.All(traces, trace => Assert.False(IsStored(player, trace), trace));
        player.CloseAndRestart();
        Assert.Equal(0, player.SeasonsCompleted());
    }

    private static string SignInWithOwnCode(Player player)
    {
        OpenSheet(player);
        player.CheckShapes<AccountCodeSheet>();
        player.Tap("copyButton");
        player.Tap("signInButton");
        player.See("Signed in to Alley Pass");
        player.CheckShapes<TransferDialog>();
        player.Tap("contactSupportButton");
        Assert.Contains("playerId=", player.Stage.Get<Device>().OpenedPages[^1]);
        return player.Stage.Get<Device>().Clipboard;
    }

    private static void SignInWith(Player player, string code)
    {
        player.Fill("otherCode", code);
        player.Tap("signInButton");
    }

    /// <summary>Looks into every column of every table.</summary>
    private static bool IsStored(Player player, string text) =>
        player.Server.Game.Features.Database.Read(database =>
            database
                .Tables()
                .Where(table => table != "checksums")
                .Any(table =>
                    database
                        .ColumnsOf(table)
                        .Any(column =>
                            database.Find($"SELECT 1 FROM {table} WHERE instr({SqliteCommands.Quoted(column)}, $1)", text)
                                is not null
                        )
                )
        );

    private static void OpenSheet(Player player)
    {
        player.TapSetting("transferButton");
        player.Wait(0.5f);
        player.Shot("signed-out");
        TapSignIn(player);
    }

    private static void TapSignIn(Player player)
    {
        player.Tap("gameServicesSignInButton");
        player.Wait(1); // the sheet slides in
    }

    private static void Delete(Player player)
    {
        player.TapSetting("deleteAccountButton");
        player.Fill("inputField", "DELET");
        Assert.False(
            player
                .See<DeleteAccountContentsDialogView>()
                .Object.GetBelow<TzoButton>()
                .Single(button => button.Object.Name == "deleteAccountButton")
                .isEnabled
        );
        player.Shot("not-yet");
        player.Type("E");
        player.Wait(0.3f);
        player.Shot("delete");
        player.Tap("deleteAccountButton");
        player.Wait(1);
        player.Shot("deleting");
    }
}
