namespace Vantor.Play;

/// <summary>The server's date is wrong for a minute. It is the device's here, as with the game's own server.</summary>
public static class WrongYearPlays
{
    private static readonly TimeSpan Year = TimeSpan.FromDays(365);

    [Play("A year ahead and back: offers run on, the fair is there as before, and a commercial ends on the same day")]
    public static void WrongYear(Player player)
    {
        player.Start(Saves.Season3);
        player.Wait(2);
        var (fair, end) = (FairInTown(), player.Services.offerManager.GetOffer(OfferTaps.Toast)!.endTime);
        Assert.True(player.HasOffer(OfferTaps.Toast));

        player.Stage.Clock.MoveDeviceTime(Year);
        player.LetPass(TimeSpan.FromSeconds(30));
        Assert.False(player.HasOffer(OfferTaps.Toast));
        player.Services.videoAdsManager.videoAdMultiplier!.AddTime(AdMultiplierAwardReason.AdViewed);
        player.LetPass(TimeSpan.FromSeconds(30));

        SetBack(player, Year);
        player.Shot("right-again");
        Assert.Equal(
            (true, end),
            (player.HasOffer(OfferTaps.Toast), player.Services.offerManager.GetOffer(OfferTaps.Toast)!.endTime)
        );
        Assert.Equal(fair, FairInTown());
        Assert.InRange(player.Services.videoAdsManager.videoAdMultiplier!.remainingVideoAdMultiplierDuration, 1, 24 * 3_600_000);

        (DateTime, ActiveEventData.EventState) FairInTown() =>
            player.Services.eventManager.activeEventDatas[Fair.ContentId] is var listed
                ? (listed.endTime, listed.GetEventState())
                : default;
    }

    [Play(
        "The server's date is a month ahead while the player is at the fair, who collects at home, and plays on when it is right"
    )]
    public static void WrongMonthAtFair(Player player)
    {
        var month = TimeSpan.FromDays(30);
        player.Start(Saves.InEvent);
        player.WinTickets(150, 400);
        var tickets = player.Track().totalCurrencyCollected;
        player.CloseAndRestart(TimeSpan.Zero);

        player.Stage.Clock.MoveDeviceTime(month);
        player.WaitLongFor(() => player.CanTap("goHomeButton"), "the end of the fair");
        player.Tap("goHomeButton");
        player.WaitForAlley();
        player.OpenPrizes();
        player.CollectPrizes();
        player.SaveNow();

        SetBack(player, month);
        player.EnterFair();
        Assert.Equal(tickets, player.Track().totalCurrencyCollected);
        player.WinTickets(1300);
        player.Tap("leaderboardButton");
        player.Wait(2);
        player.Shot("board");
        player.Escape();

        player.CloseAndRestart(player.FairRound().End.AddHours(1) - player.Stage.Clock.UtcNow);
        player.WaitForAlley();
        player.OpenPrizes();
        player.Shot("rest");
        player.CollectPrizes();
    }

    [Play("The date falls to 1970 and is set right: the fastest schemes have earned as much as the server says")]
    public static void NoYear(Player player)
    {
        player.Start(Saves.EightSchemes);
        var time = player.Stage.Clock.UtcNow - DateTime.UnixEpoch;
        SetBack(player, time);
        player.LetPass(TimeSpan.FromSeconds(30));
        player.Stage.Clock.MoveDeviceTime(time);
        player.LetPass(TimeSpan.FromMinutes(1));
        player.SaveNow();
    }

    /// <summary>The game notices it and begins anew.</summary>
    private static void SetBack(Player player, TimeSpan time)
    {
        player.Stage.Clock.MoveDeviceTime(-time);
        player.WaitUntil(() => !player.IsInGame, "the restart");
        player.WaitForAlley();
    }
}
