using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A player who comes back every day: he follows the story, plays sensibly, and takes what else the game offers.</summary>
internal sealed class Regular(Player player)
{
    private const int VisitsBetweenRestarts = 3;
    private const int FewestCopiesToBurn = 20;

    private static readonly TimeSpan LookingTime = TimeSpan.FromSeconds(8);
    private static readonly TimeSpan FirstLook = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan LongestSeason = TimeSpan.FromDays(20);

    private readonly TappingHands hands = new(player);
    private int visits;

    /// <summary>What he has done beside the schemes, and how often.</summary>
    public Dictionary<string, int> Deeds { get; } = [];

    public int SeasonNumber => player.Game.Logic.content!.vantorContentSavedData.totalSeasonsCompleted + 1;

    /// <summary>Since the first start.</summary>
    public TimeSpan Time => player.Stage.Clock.UtcNow - Player.StartTime;

    public void PlaySeason()
    {
        var (season, began) = (SeasonNumber, Time);
        bool IsDone() => SeasonNumber > season || player.Season.CanAscend();
        PlayUntil(began + FirstLook, IsDone);
        while (!IsDone())
        {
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
        for (player.ReturnToSchemes(); Time < end && !isDone(); player.ReturnToSchemes())
        {
            var isLeaving = end - Time < 2 * LookingTime;
            new SensiblePlayer(player.Game, hands) { Shops = SeasonNumber > 1 && !player.Game.Logic.IsInEvent() }.Act(isLeaving);
            player.ReturnToSchemes();
            player.LetPass(LookingTime, mostSteps: 8);
        }

        player.SeeBalancesInBar();
    }

    private void ComeBackAt(TimeSpan time)
    {
        if (++visits % VisitsBetweenRestarts == 0)
            player.CloseAndRestart(time - Time);
        else
            player.Minimise(time - Time);

        player.Wait(1);
        player.ReturnToSchemes();
        WatchVideos();
        BuyEggsOnce();
        BurnSpareCards();
        VisitFair();
    }

    private void WatchVideos()
    {
        Watch("adButton/button", "videos for double takings");
        Watch("VideoAdForCurrencyNotificationView/button", "videos for eggs");
    }

    private void Watch(string opener, string deed)
    {
        if (visits % 2 == 0 || !player.TapFirstOf(opener))
            return;

        player.WatchCommercial();
        player.ReturnToSchemes();
        Count(deed);
    }

    private void BuyEggsOnce()
    {
        const string Deed = "packs of eggs";
        if (Deeds.ContainsKey(Deed) || SeasonNumber < 2)
            return;

        var eggs = player.AmountOf(CurrencyIds.Eggs);
        hands.BuyProduct("Product1", "confirmButton", "payButton");
        if (player.AmountOf(CurrencyIds.Eggs) > eggs)
            Count(Deed);
    }

    /// <summary>Once in a season, a copy of the card that he has most of.</summary>
    private void BurnSpareCards()
    {
        var deed = $"burnt cards in season {SeasonNumber}";
        var card = player.Services.currencyManager.GetAllVantorCurrencies().MaxBy(card => card.Get())!;
        if (Deeds.ContainsKey(deed) || card.Get() < FewestCopiesToBurn)
            return;

        if (hands.GoTo<CardScreenView>("gangCardsButton") && player.TapFirstOf("sellCardsButton"))
        {
            var crystals = player.AmountOf(CrystalValue.CurrencyId);
            hands.TapInTurn("plusButton", "sellButton", "yesButton", "burnButton");
            if (player.AmountOf(CrystalValue.CurrencyId) > crystals)
                Count(deed);
        }

        player.ReturnToSchemes();
    }

    private void VisitFair()
    {
        if (player.CanTap("prizesBubble"))
        {
            player.OpenPrizes();
            player.ReturnToSchemes();
            Count("prizes of a fair");
        }

        var (round, now) = (player.FairRound(), player.Stage.Clock.UtcNow);
        if (now < round.Start || now + 4 * FirstLook > round.End || !player.CanTap("fairBubble"))
            return;

        player.Tap("fairBubble");
        player.Tap("entryButton");
        ChangeTo(Fair.ContentId);
        PlayUntil(Time + FirstLook / 2, () => false);
        LookAtLeaderboard();
        player.Tap("leaveFairBubble");
        ChangeTo(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
        Count("visits to the fair");
    }

    private void LookAtLeaderboard()
    {
        if (Boards.Rows(player, Boards.Open(player)).Exists(row => row.isPlayer))
            Count("looks at his place");

        player.ReturnToSchemes();
    }

    private void ChangeTo(string contentId)
    {
        player.WaitUntil(() => !player.IsInGame, $"change to {contentId}");
        player.WaitForGame();
        player.Wait(1);
        player.ReturnToSchemes();
        Assert.Equal(contentId, player.Services.userData.contentId);
    }

    private void Count(string deed) => Deeds[deed] = Deeds.GetValueOrDefault(deed) + 1;
}
