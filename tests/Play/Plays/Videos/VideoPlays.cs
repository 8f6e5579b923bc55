using Tessaro.Engine;

namespace Vantor.Play;

public static class VideoPlays
{
    private const long Hour = 3_600_000;

    [Play("Commercials double the takings for hours, also while the game is closed, and one that is closed early gives nothing")]
    public static void Videos(Player player)
    {
        player.Start(Saves.Season3);
        var plain = Payout(player);
        player.Tap("adButton/button");
        player.CheckShapes<VideoAdPromptDialog>();
        player.WatchCommercial(seconds: 2);
        player.See("Double Cash");
        Assert.Equal(0, TimeLeft(player));

        player.WatchCommercial();
        player.See("Still Doubled");
        player.CheckShapes<VideoAdPromptDialog>();
        player.Escape();
        player.SeeNo<VideoAdPromptDialog>();
        player.Tap("adButton/button");
        Assert.Equal(2 * plain, Payout(player));
        for (var i = 0; i < 5; i++)
            player.WatchCommercial();
        player.See("That is all the television anybody can take.");
        Assert.InRange(TimeLeft(player), 24 * Hour - 60_000, 24 * Hour);
        player.Wait(0.5f);
        player.Escape();
        player.SeeNo<VideoAdPromptDialog>();
        player.Shot("boost");

        player.CloseAndRestart(TimeSpan.FromHours(24) - TimeSpan.FromSeconds(50));
        Assert.Equal(2 * plain, Payout(player));
        player.LetPass(TimeSpan.FromMinutes(1)); // the server would correct a collect that is merged across the end
        Assert.Equal(plain, Payout(player));
    }

    [Play("What the store and the cards say of an income follows customers and commercials while one looks at them")]
    public static void VideosBesideIncomes(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Cash, 1e12);
        var pack = player.LookAtProduct("Product31");
        SeeFollowing(pack, () => player.Season.businesses[0].IncrementProgression(100)); // as a wide window allows beside the store
        SeeFollowing(pack, () => player.Services.videoAdsManager.videoAdMultiplier!.AddTime(AdMultiplierAwardReason.AdViewed));
        player.Tap("schemeCardsButton");
        player.TurnWheel(50); // to the first card
        SeeFollowing(player.See<SchemeCardView>(), () => player.LetPass(TimeSpan.FromHours(4.1)));

        void SeeFollowing(Component view, Action change)
        {
            var before = Texts(view);
            change();
            player.Wait(0.3f);
            var after = Texts(view);
            Assert.NotEqual(before, after);

            view.Object.IsActiveSelf = false;
            view.Object.IsActiveSelf = true; // a view that comes into sight is up to date
            Assert.Equal(Texts(view), after);
        }

        static string[] Texts(Component view) => [.. view.Object.GetBelow<Label>().Select(label => label.Text)];
    }

    [Play("A video that fails, never comes or comes too late pays once all the same")]
    public static void VideosInTrouble(Player player)
    {
        player.Start(Saves.Season3);
        var service = player.Stage.Get<LocalVideoService>();
        var troubles = new[] { (StandInAnswer.Refusal, 0), (StandInAnswer.Silence, 0), (StandInAnswer.Success, 7) };
        foreach (var (number, trouble) in troubles.Index())
        {
            (service.Answer, service.Delay) = trouble;
            service.IsVideoAvailable = number > 0;
            player.Tap("adButton/button");
            player.Wait(WatchAdButtonSection.BUTTON_TIMEOUT);
            player.Tap("watchButton");
            player.Wait(VideoAdsManager.TIMEOUT + 3);
            player.See("No Picture");
            player.Shot("no video");
            player.Escape();
            player.SeeNo<SimpleMessageDialog>();
            Assert.InRange(TimeLeft(player), (4 * number + 3) * Hour, (4 * number + 4) * Hour);
        }
    }

    [Play("A video that is asked for twice doesn't fail by the first request's time")]
    public static void VideoAskedTwice(Player player)
    {
        player.Start(Saves.Season3);
        var (videos, failures) = (player.Services.videoAdsManager, 0);
        player.Stage.Get<LocalVideoService>().Answer = StandInAnswer.Silence;
        videos.onAdFailedToShow += (_, _) => failures++;
        for (var i = 0; i < 2; i++)
        {
            videos.Show(VideoAdRewardType.Currency);
            player.Wait(VideoAdsManager.TIMEOUT - 1);
        }

        Assert.Equal(0, failures);
        player.Wait(2);
        Assert.Equal(1, failures);
    }

    [Play("The bubble's eggs are watched for, thrown away, and paid without a picture; each time it comes back hours later")]
    public static void VideoGift(Player player)
    {
        const string Bubble = "VideoAdForCurrencyNotificationView/button";
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.Tap(Bubble);
        player.CheckShapes<VideoAdForCurrencyDialog>();
        player.WatchCommercial(seconds: 1);
        player.Tap(Bubble);
        player.WatchCommercial();
        player.CheckShapes<VideoAdForCurrencyDialog>();
        Assert.Equal(eggs, Shown());
        player.Tap("claimButton");
        Assert.InRange(player.PlaceOf(player.See<EggRewardAnimationView>().Object).X, 0.4f, 0.6f); // they come out of the button
        player.WaitUntil(() => Shown() == eggs + 3, "the eggs in the bar");

        player.LetPass(TimeSpan.FromMinutes(110));
        player.SeeNo<VideoAdForCurrencyNotificationView>();
        player.LetPass(TimeSpan.FromMinutes(255));
        player.Tap(Bubble);
        player.Tap("trashButton");
        player.SeeNo<VideoAdForCurrencyNotificationView>();

        player.LetPass(TimeSpan.FromMinutes(365));
        player.Stage.Get<LocalVideoService>().Answer = StandInAnswer.Silence;
        player.Tap(Bubble);
        player.Tap("watchButton");
        player.Wait(VideoAdsManager.TIMEOUT + 1);
        player.Escape();
        player.Tap("claimButton");
        player.WaitUntil(() => Shown() == eggs + 6, "the eggs in the bar");

        player.LetPass(TimeSpan.FromMinutes(365));
        player.Stage.Get<LocalVideoService>().HangsWhenOpened = true;
        player.Tap(Bubble);
        player.Tap("watchButton");
        player.Wait(VideoAdsManager.TIMEOUT + 1);
        player.Tap("claimButton");
        player.WaitUntil(() => Shown() == eggs + 9, "the eggs in the bar");

        double Shown() => player.Services.currencyManager.GetCurrencyConnector(CurrencyIds.Eggs).Amount;
    }

    [Play(
        "A commercial pays if its end is followed by the game's, or by a new start, even before the game is back. Half of one pays nothing"
    )]
    public static void ClosedDuringVideo(Player player)
    {
        player.Start(Saves.Season3);
        foreach (
            var (seconds, waitsForServer, startsAgain, hours) in new[]
            {
                (6.1f, false, false, 4),
                (1, false, false, 4),
                (6.1f, true, false, 8),
                (6.1f, true, true, 12),
            }
        )
        {
            player.Wait(1); // from then on, the title comes back after an absence
            player.Tap("adButton/button");
            player.Tap("watchButton");
            player.See<CommercialView>();
            player.Wait(seconds);
            if (waitsForServer)
            {
                player.Minimise(TimeSpan.FromMinutes(10));
                player.Server.Delay("getServerTime", 3, times: 1);
                player.Tap("closeButton");
                player.Wait(1);
            }

            if (startsAgain)
            {
                player.Services.screenController.HardReset();
                player.Wait(0.1f);
                player.WaitForGame();
            }
            else
                player.CloseAndRestart();
            Assert.InRange(TimeLeft(player), (hours - 1) * Hour, hours * Hour);
        }
    }

    [Play("Each commercial has its sound unless sounds are off; one that is left up for long still pays")]
    public static void Commercials(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("adButton/button");
        var heard = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            ((VantorAudioController)player.Services.audioController).sfxOn = i < 3;
            player.Tap("watchButton");
            player.See<CommercialView>();
            heard.AddRange(player.Stage.Front.Get<SoundPlayer>().Playing.Select(sound => sound.Clip.Name));
            for (var second = 1; second <= 5; second++)
            {
                player.Wait(1);
                player.Shot($"second-{second}");
            }

            player.Escape();
            player.Wait(0.1f);
            Assert.Equal(i < 3, player.Stage.Get<SoundPlayer>().Playing.Any(sound => sound.Clip.Name == "sfx_ui_window_close"));
            player.Wait(0.5f);
        }

        Assert.Equal((3, 3, 0), (heard.Count, heard.Distinct().Count(), TimeLeft(player)));

        player.Tap("watchButton");
        player.See<CommercialView>();
        player.Wait(6.1f);
        player.Minimise(TimeSpan.FromMinutes(10));
        player.Tap("overButton");
        player.Wait(2);
        player.Shot("after ten minutes");
        player.CloseGreetings();
        Assert.InRange(TimeLeft(player), 4 * Hour - 60_000, 4 * Hour);
    }

    /// <summary>Clicks the watch button, looks at the commercial for so long, and closes it.</summary>
    public static void WatchCommercial(this Player player, float seconds = 6.1f, string button = "watchButton")
    {
        player.Tap(button);
        player.See<CommercialView>();
        player.Wait(seconds);
        player.Shot("commercial");
        player.Tap("closeButton");
        player.SeeNo<CommercialView>();
        player.Wait(0.6f); // the dialog that led to it has stood still, and leaves now
    }

    private static long TimeLeft(Player player) =>
        player.Services.videoAdsManager.videoAdMultiplier!.remainingVideoAdMultiplierDuration;

    private static double Payout(Player player) => player.Services.economy.GetPayout(player.Season.businesses.First(), true);
}
