/*
 * Plays a season per call of PlaySeason, switching between play and absence as PlaySchedule says.
 * PlayUntil leaves each round of decisions to a SensiblePlayer, who acts through the shared
 * TappingHands. ComeBackAt moves the clock on and then tries the extras: videos, eggs, spare cards
 * and the fair. The number of visits and the counts in Deeds decide which of these are due. The
 * game must already be running, as the season number is read from it at once.
 */
namespace Vantor.Play;

/// <summary>A player who comes back every day, follows the story, plays sensibly, and takes what else the game offers.</summary>
internal sealed class Regular(Player player, Deeds deeds)
{
    private const int VisitsBetweenRestarts = 3;

    private static readonly TimeSpan LookingTime = TimeSpan.FromSeconds(8);
    /// <summary>
    /// Also the measure for the fair: a visit lasts half of it, 2.5 minutes, and needs four times
    /// as much, 20 minutes, left in the round.
    /// </summary>
    private static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan LongestSeason = TimeSpan.FromDays(20);

    private readonly TappingHands hands = new(player, deeds);
    private int visits;

    /// <summary>Whether the window stays open, and in front, while the player is away.</summary>
    public bool LeavesItOpen { get; init; }

    public int SeasonNumber => player.Game.Logic.content!.vantorContentSavedData.totalSeasonsCompleted + 1;

    public CurrencyLedger Eggs { get; } = new(CurrencyIds.Eggs);

    public CurrencyLedger Beer { get; } = new(CurrencyIds.Beer);

    /// <summary>Since the first start.</summary>
    public TimeSpan Time => player.Stage.Clock.UtcNow - Player.StartTime;

    /// <summary>
    /// Must end with the season number exactly one higher. The fire may be lit without these hands,
    /// so the buttons are tapped only if the number hasn't risen yet.
    /// </summary>
    public void PlaySeason()
    {
        var (season, began) = (SeasonNumber, Time);
        bool IsDone() => SeasonNumber > season || player.Season.CanAscend();
        PlayUntil(began + FirstLook, IsDone);
        while (!IsDone())
        {
            // Without this limit a season that can't be finished would loop for ever.
            Assert.True(
                Time - began < LongestSeason,
                $"Season {season} is stuck at {string.Join(", ", player.Season.goals.Select(goal => goal?.goalData))}."
            );
            var (isThere, until) = PlaySchedule.At(Time);
            if (isThere)
                PlayUntil(until, IsDone);
            else
                ComeBackAt(until);
        }

        player.Wait(1); // the first fire is Wendel's to light
        player.ReturnToSchemes();
        if (SeasonNumber == season)
            hands.TapInTurn("ascendButton", "ConfirmButton");
        Assert.Equal(season + 1, SeasonNumber);
    }

    private void PlayUntil(TimeSpan end, Func<bool> isDone)
    {
        Eggs.Follow(player.Game);
        Beer.Follow(player.Game);
        // The end is checked only between rounds, so a long round can overrun it.
        for (player.ReturnToSchemes(); Time < end && !isDone(); player.ReturnToSchemes())
        {
            // True once less than 16 seconds are left, so that the last round can be played as a
            // farewell.
            var isLeaving = end - Time < 2 * LookingTime;
            new SensiblePlayer(player.Game, hands) { Shops = SeasonNumber > 1 && !player.Game.Logic.IsInEvent() }.Act(isLeaving);
            player.ReturnToSchemes();
            player.LetPass(LookingTime, mostSteps: 8);
        }

        player.SeeBalancesInBar();
    }

    private void ComeBackAt(TimeSpan time)
    {
        visits++;
        // With the window not left open, visits 1 and 2 follow a minimised window, visit 3 a
        // restart, and so on.
        if (LeavesItOpen)
            player.LetPass(time - Time);
        else if (visits % VisitsBetweenRestarts == 0)
            player.CloseAndRestart(time - Time);
        else
            player.Minimise(time - Time);

        // A restart brings new services, which the ledgers must follow before anything below earns
        // or spends. After a mere absence the call changes nothing.
        Eggs.Follow(player.Game);
        Beer.Follow(player.Game);
        player.Wait(1);
        player.ReturnToSchemes();
        WatchVideos();
        BuyEggsOnce();
        BurnSpareCards();
        VisitFair();
    }

    private void WatchVideos()
    {
        // Commercials are for odd visits only: 1, 3, 5.
        if (visits % 2 == 0)
            return;

        var multiplier = player.Services.videoAdsManager.videoAdMultiplier!;
        deeds.CountIfItGains(
            Deed.DoubledTakings,
            () => multiplier.remainingVideoAdMultiplierDuration,
            () => Watch("adButton/button")
        );
        deeds.CountIfItGains(Deed.WatchedForEggs, EggsHeld, () => Watch("VideoAdForCurrencyNotificationView/button"));
    }

    private void Watch(string opener)
    {
        if (player.TapFirstOf(opener))
            player.WatchCommercial();

        player.ReturnToSchemes();
    }

    private void BuyEggsOnce()
    {
        // The count rises only if eggs arrive, so a failed purchase is tried again on the next
        // visit.
        if (SeasonNumber > 1 && deeds[Deed.BoughtEggs] == 0)
            deeds.CountIfItGains(Deed.BoughtEggs, EggsHeld, () => hands.BuyProduct("Product1", "confirmButton", "payButton"));
    }

    /// <summary>About once in a season, one copy.</summary>
    private void BurnSpareCards()
    {
        // In season 1 this returns at once, as 0 >= 0. In season 3 with one burnt, 1 >= 2 fails
        // and another is tried.
        if (deeds[Deed.BurntCards] >= SeasonNumber - 1)
            return;

        if (hands.GoTo<CardScreenView>("gangCardsButton") && player.TapFirstOf("sellCardsButton"))
        {
            deeds.CountIfItGains(
                Deed.BurntCards,
                () => player.AmountOf(CurrencyIds.Crystals),
                () => hands.TapInTurn("plusButton", "sellButton", "yesButton", "burnButton")
            );
        }

        player.ReturnToSchemes();
    }

    private void VisitFair()
    {
        if (player.CanTap("prizesBubble"))
        {
            player.OpenPrizes();
            player.ReturnToSchemes();
            deeds.Count(Deed.CollectedPrizes);
        }

        var (round, now) = (player.FairRound(), player.Stage.Clock.UtcNow);
        if (now < round.Start || now + 4 * FirstLook > round.End || !player.CanTap("fairBubble"))
            return;

        player.Tap("fairBubble");
        player.Tap("entryButton");
        ChangeTo(Fair.ContentId);
        // Only the time ends a stay at the fair, never a finished season.
        PlayUntil(Time + FirstLook / 2, () => false);
        LookAtLeaderboard();
        player.Tap("leaveFairBubble");
        ChangeTo(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
        deeds.Count(Deed.PlayedAtFair);
    }

    private void LookAtLeaderboard()
    {
        if (Boards.Rows(player, Boards.Open(player)).Exists(row => row.isPlayer))
            deeds.Count(Deed.FoundOnBoard);

        player.ReturnToSchemes();
    }

    private void ChangeTo(string contentId)
    {
        // The old game must be gone first, or the wait for the new one could end on it.
        player.WaitUntil(() => !player.IsInGame, $"change to {contentId}");
        player.WaitForGame();
        player.Wait(1);
        player.ReturnToSchemes();
        Assert.Equal(contentId, player.Services.userData.contentId);
    }

    private double EggsHeld() => player.AmountOf(CurrencyIds.Eggs);
}
