using Tessaro.Engine;

namespace Vantor.Play;

public static class SocialNetworkPlays
{
    [Play("A player joins the social network under a name, is still there after a restart, and leaves it")]
    public static void SocialNetwork(Player player)
    {
        player.Start(Saves.Season3);
        player.TapSetting("socialButton");
        player.Wait(1);
        player.TapAt(0.5f, 0.05f);
        player.SeeNo<SocialSignInSheet>(); // a click beside it is a way out

        player.Tap("socialButton");
        player.Wait(1);
        player.Fill("playerName", "Night Mayor");
        player.CheckShapes<SocialSignInSheet>();
        player.Press(Key.Enter);
        player.CheckShapes<FacebookConfirmationDialog>();
        player.Tap("continueButton");
        Assert.Contains("Night Mayor", Friends(player));

        player.CloseAndRestart();
        player.TapSetting("socialButton");
        player.CheckShapes<FacebookConfirmationDialog>();
        player.Tap("continueButton");
        player.SeeNo<SettingsDialog>();
        Assert.DoesNotContain("Night Mayor", Friends(player));
    }

    [Play("A social sign-in that is refused, silent or late, or that the server misses, says so and can be left")]
    public static void SocialNetworkInTrouble(Player player)
    {
        player.Start(Saves.Season3);
        var network = player.Stage.Get<LocalSocialNetwork>();
        foreach (var trouble in new[] { (StandInAnswer.Refusal, 0), (StandInAnswer.Silence, 0), (StandInAnswer.Success, 16) })
        {
            (network.Answer, network.Delay) = trouble;
            Join(player);
            player.LetPass(TimeSpan.FromSeconds(17));
            player.LeaveError();
        }

        Assert.True(network.IsLoggedIn, "A late answer still counts.");
        player.Server.Fail("facebookLogout");
        player.TapSetting("socialButton");
        player.Tap("continueButton");
        player.Wait(8);
        player.LeaveError();

        network.Delay = 0;
        player.Server.Fail("updateUserFacebookId");
        Join(player);
        player.Tap("continueButton");
        player.Wait(8);
        player.See("Head Office isn't picking up");
        player.Shot("no-answer");
        player.LeaveError();

        static void Join(Player player)
        {
            player.TapSetting("socialButton");
            player.Wait(1);
            player.Fill("playerName", "Mayor");
            player.Tap("signInButton");
        }
    }

    [Play("A player who hasn't let the game see the friends is asked for that alone, and may say no again")]
    public static void FriendsPermission(Player player)
    {
        player.Start(Saves.Season3);
        var (services, heard) = (player.Services, new List<string>());
        services.ShowDialog<FacebookLoginDialog>(dialog =>
        {
            dialog.Init(services, eventId: "", isInitialLogIn: false);
            dialog.onFacebookSigninSuccess += () => heard.Add("success");
            dialog.onClosePress += () => heard.Add("close");
        });
        player.CheckShapes<FacebookLoginDialog>();
        player.Tap("declineButton");
        foreach (var allows in new[] { false, true })
        {
            player.Tap("acceptButton");
            player.Wait(1);
            player.Fill("playerName", "Mayor");
            if (!allows)
                player.Tap("findFriends");
            player.Tap("signInButton");
            player.Wait(1);
        }

        Assert.Equal(["close", "close", "success"], heard);
    }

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
