using SkiaSharp;

namespace Vantor.Play;

public static class LeaderboardPlays
{
    private const string FailureNotice = "The scorekeeper isn't answering. Click the tab above to ask again.";

    [Play("A tier of 1,000 is paged to both ends without gap or repeat, and the player's bar leads back")]
    public static void Leaderboards(Player player)
    {
        player.Start(Saves.InEvent);
        Boards.AddPlayers(player, Enumerable.Range(0, 999).Select(index => (10_000L + index / 3 * 10, $"Player {index}", "")));
        Boards.Score(player, 11_505);
        var dialog = Boards.Open(player);
        var first = Boards.Rows(player, dialog);
        var own = first.Single(row => row.isPlayer);
        Assert.Equal(546, own.position);

        var above = PageOn(player, dialog, "moveToTopButton", "loadTopButton");
        player.Tap("playerBarOverlayButton");
        Assert.Equal(first, Boards.Rows(player, dialog));
        var shown = dialog.rewardedList.Views.OfType<LeaderboardListingView>().Where(row => !row.isHidden);
        Assert.True(shown.First().leaderboardEntry.isPlayer);
        player.Tap("moveToTopButton");
        player.Wait(1);
        player.Shot("page");
        var below = PageOn(player, dialog, "moveToBottomButton", "loadBottomButton");

        List<LeaderboardEntryBase> all = [.. above.AsEnumerable().Reverse().Append(first).Concat(below).SelectMany(page => page)];
        Assert.Equal(Enumerable.Range(0, 1000), all.Select(row => row.position));
        Assert.Equal(1000, all.DistinctBy(row => row.displayName).Count());
    }

    [Play("The board among rivals, its prizes and the pecking order fit every window")]
    public static void LeaderboardPages(Player player)
    {
        player.Start(Saves.InEvent);
        player.WinTickets(35);
        var dialog = Boards.Open(player);
        var rows = Boards.Rows(player, dialog);
        Assert.Equal(100, rows.Count);
        Assert.Equal($"{player.AmountOf(Fair.Tickets)}", rows.Single(row => row.isPlayer).statValue);
        player.Shot("own");
        Assert.True(player.CanTap("playerBarOverlayButton"));
        Assert.True(player.Find("rankMovementArrow").IsActive);
        player.Tap("moveToTopButton");
        player.See("Up two divisions");
        player.Wait(1);
        player.CheckShapes<LeaderboardDialog>();

        player.Tap("rewardsButton");
        player.See("Finish in the top 50 to win something");
        player.Wait(1);
        player.Shot("own-prizes");
        player.CheckShapes<RewardedLeaderboardRewardDialog>();
        player.Tap("prizeButton"); // of the first place: a place without a prize is no reason to scroll
        player.Wait(0.5f);
        player.Shot("prizes");
        player.Tap("nextPageButton");
        player.See("x850");
        player.Escape();
        player.SeeNo<RewardedLeaderboardRewardDialog>();

        player.Tap("headerInfoButton");
        player.Wait(1);
        player.CheckShapes<RewardedLeaderboardRankInfoDialog>("rays");
        player.Tap("cross");
        player.SeeNo<RewardedLeaderboardRankInfoDialog>();
        player.Escape();
        player.SeeNo<LeaderboardDialog>();
    }

    [Play("The friends' tab leads through the sign-in to the gang's scores, also after a cancel and a failure")]
    public static void LeaderboardOfFriends(Player player)
    {
        player.Start(Saves.InEvent);
        var dialog = Boards.Open(player);
        Boards.Rows(player, dialog);
        player.Tap("friendsTab/button");
        player.CheckShapes<FacebookLoginDialog>();
        player.Tap("xButton");
        var ranked = Boards.Rows(player, dialog);

        player.Server.Fail("getFriendLeaderboard");
        player.Tap("friendsTab/button");
        Boards.SignIn(player);
        player.Wait(10);
        player.Tap("continueButton");
        Boards.Rows(player, dialog);

        player.Server.Recover();
        player.Tap("friendsTab/button");
        var friends = Boards.Rows(player, dialog, LeaderboardState.Friends);
        Assert.Equal(
            ["Helmo", "Night Mayor", "Pirra", "Tobrin", "Vesk", "Wendel"],
            friends.Select(row => row.displayName).Order()
        );
        Assert.Equal($"{player.AmountOf(Fair.Tickets)}", friends.Single(row => row.isPlayer).statValue);
        player.CheckShapes<LeaderboardDialog>();
        player.Tap("inviteButton");
        player.See("Everybody on the Grapevine is here already");
        player.Wait(0.5f);
        player.Shot("invite");

        // A tab that is loaded already tells the place again.
        var places = new List<long>();
        dialog.onUserPositionReceived += places.Add;
        player.Tap("rewardedTab/button");
        player.Tap("friendsTab/button");
        Assert.Equal(new[] { ranked, friends }.Select(rows => rows.Single(row => row.isPlayer).placement), places);
    }

    [Play("Names with markup, emoji or 500 letters, and avatars that are broken, foreign or never come, harm nothing")]
    public static void LeaderboardOfStrangers(Player player)
    {
        player.Start(Saves.InEvent);
        Boards.AddPlayers(
            player,
            [
                (90_006, "<size=900%>Big</size><sprite=9>", "avatars/avatar-owl.png"),
                (90_005, "🦆🔥 Duck\n\n\nOne", "pages/terms"),
                (90_004, new string('W', 500), "file:///etc/passwd"),
                (90_003, "Foreign", "https://elsewhere.invalid/me.png"),
                (90_002, "Slow", "avatars/slow.png"),
                (90_001, "Huge", "avatars/huge.png"),
                (90_000, "Wide", "avatars/wide.png"),
            ]
        );
        Boards.Score(player, 90_007);
        player.Server.Silence("slow.png");
        player.Server.Reply("huge.png", new string('x', 3_000_000));
        using var wide = new SKBitmap(new SKImageInfo(8000, 2000, SKColorType.Gray8));
        wide.Erase(SKColors.Gray);
        using var smallFile = wide.Encode(SKEncodedImageFormat.Png, 1);
        player.Server.Reply("wide.png", smallFile.ToArray());
        var dialog = Boards.Open(player);
        Boards.Rows(player, dialog);
        player.See("<size=900%>Big</size><sprite=9>");
        Assert.Equal("Duck One", Boards.Rows(player, dialog)[2].displayName);
        var avatars = dialog
            .rewardedList.Views.OfType<LeaderboardListingView>()
            .Take(8)
            .Select(row => row.Object.GetBelow<LeaderboardAvatarView>(includeInactive: true).First())
            .ToArray();
        Assert.Equal([avatars[5]], avatars.Where(avatar => avatar.IsLoading));
        player.Shot("strangers");

        player.Wait(AvatarPictures.LOAD_PHOTO_TIMEOUT);
        Assert.DoesNotContain(avatars, avatar => avatar.IsLoading);
        Assert.Equal([avatars[1]], avatars.Where(avatar => avatar.Picture != avatars[0].Picture));
        Assert.Equal(0, player.Server.CountOf("elsewhere") + player.Server.CountOf("passwd"));
    }

    [Play("With each call refused or late in turn, the board can be left, and loads at the next try")]
    public static void LeaderboardInTrouble(Player player)
    {
        player.Start(Saves.InEvent);
        foreach (var call in new[] { "getTiersConfig", "getLeaderboardRewards", "getTierCount" })
        {
            player.Server.Delay(call, 3);
            Boards.Open(player);
            player.Tap("cross");
            player.SeeNo<LeaderboardDialog>();
            player.Server.Recover();
            player.Wait(3);

            player.Server.Refuse(call, BackendResponseError.DocumentNotFound);
            player.ExpectError("Refused by the play");
            var dialog = Boards.Open(player);
            player.See(FailureNotice);
            player.Server.Recover();
            player.Tap("rewardedTab/button");
            Assert.Equal(100, Boards.Rows(player, dialog).Count);
            player.Escape();
            player.SeeNo<LeaderboardDialog>();
        }

        Boards.AddPlayers(player, Enumerable.Repeat((10_000L, "Somebody", ""), 300));
        var paged = Boards.Open(player);
        Boards.Rows(player, paged);
        player.Server.Refuse("getLeaderboard", BackendResponseError.DocumentNotFound, times: 1);
        player.Tap("moveToTopButton");
        player.Wait(0.8f);
        player.Tap("loadTopButton");
        player.See(FailureNotice);
        player.Shot("failed");
        player.Tap("rewardedTab/button");
        Assert.Contains(Boards.Rows(player, paged), row => row.isPlayer);
    }

    [Play("A hidden board opens on the friends, asks again for a refused permission, and closes when the player gives up")]
    public static void LeaderboardHidden(Player player)
    {
        player.Load(Saves.InEvent);
        Boards.Hide(player);
        player.Launch();
        player.WaitForFair();
        Boards.Open(player);
        Boards.SignIn(player, togglesFriends: true);
        player.Wait(2);
        player.Shot("permission");
        player.Tap("declineButton");
        player.SeeNo<LeaderboardDialog>();

        var dialog = Boards.Open(player);
        Boards.SignIn(player, "acceptButton");
        Assert.Equal(6, Boards.Rows(player, dialog, LeaderboardState.Friends).Count);
        player.Shot("friends");
        player.SeeNo("Rookie");
        Assert.Equal(0, player.Server.CountOf("leaderboard/"));
    }

    private static List<List<LeaderboardEntryBase>> PageOn(
        Player player,
        LeaderboardDialog dialog,
        string moveButton,
        string loadButton
    )
    {
        var pages = new List<List<LeaderboardEntryBase>>();
        while (true)
        {
            player.Tap(moveButton);
            player.Wait(0.8f);
            if (!player.CanTap(loadButton))
                return pages;

            player.Tap(loadButton);
            pages.Add(Boards.Rows(player, dialog));
        }
    }
}
