using Tessaro.Engine;

namespace Vantor.Play;

public static class WelcomeBackPlays
{
    private static readonly TimeSpan LongestBonusTime = TimeSpan.FromDays(12);

    [Play("Minimised, closed, or one after the other, for a minute, hours or a year: the amount told is the amount paid, once")]
    public static void WelcomeBack(Player player)
    {
        foreach (var away in new[] { TimeSpan.FromSeconds(70), TimeSpan.FromHours(5), TimeSpan.FromDays(365) })
        foreach (var leave in new Action<TimeSpan>[] { player.Minimise, player.CloseAndRestart, CloseMinimised })
        {
            player.Start(Saves.AfterTutorial);
            var (cash, income) = (player.AmountOf(CurrencyIds.Cash), Income(player));
            leave(away);

            var told = ReadAmount(player, "currencyEarnedAmountText");
            var withBonus = ReadAmount(player, "collectButtonMultBonusAmountLabel") + (away > LongestBonusTime ? told : 0);
            AssertAbout(told, player.AmountOf(CurrencyIds.Cash) - cash, income);
            Assert.Equal(away > LongestBonusTime, player.Sees("or more") && player.Sees("Watch for more"));
            player.Shot("welcome");

            player.WatchCommercial(button: "collectButtonMult");
            AssertAbout(withBonus, ReadAmount(player, "currencyEarnedAmountText"), income: 0);
            player.Shot("grown");
            player.Wait(1);
            var bonus = Collect(player, () => player.Tap("collectButtonFinal"));
            AssertAbout(income * Math.Min(away.TotalSeconds, LongestBonusTime.TotalSeconds), bonus, income);
            AssertAbout(withBonus, player.AmountOf(CurrencyIds.Cash) - cash, income * 2);

            cash = player.AmountOf(CurrencyIds.Cash);
            player.CloseAndRestart();
            player.Wait(1);
            Assert.False(player.Sees<WelcomeBackDialog>());
            AssertAbout(0, player.AmountOf(CurrencyIds.Cash) - cash, income);
            player.Close();
        }

        void CloseMinimised(TimeSpan time)
        {
            player.Stage.Get<AppState>().SetPaused(true);
            player.Stage.Clock.Skip(time);
            player.CloseAndRestart();
        }
    }

    [Play("Declining pays no bonus; a video that doesn't come pays it once, also when Escape or the game's end closes it")]
    public static void WelcomeBackWithoutVideo(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var (income, away) = (Income(player), TimeSpan.FromHours(1));
        player.Minimise(TimeSpan.FromSeconds(50));
        player.Wait(1);
        Assert.False(player.Sees<WelcomeBackDialog>());

        player.Minimise(away);
        AssertAbout(income * away.TotalSeconds, ReadAmount(player, "currencyEarnedAmountText"), income);
        player.CheckShapes<WelcomeBackDialog>();
        AssertAbout(0, Collect(player, () => player.Tap("collectButtonNoBonus")), income);

        player.Stage.Get<LocalVideoService>().Delay = 60;
        player.Minimise(away);
        player.Tap("collectButtonMult");
        player.Escape();
        player.Wait(5);
        player.See<SimpleMessageDialog>();
        player.Wait(1);
        player.Escape();
        player.CheckShapes<WelcomeBackCollectDialog>();
        AssertAbout(income * away.TotalSeconds, Collect(player, player.Escape), income);
        Assert.False(player.Services.presentationManager.HasPresentationType(PresentationType.WelcomeBack));

        player.Stage.Get<LocalVideoService>().Delay = 0;
        foreach (var secondsAfterVideo in new float?[] { null, 0.1f, 1 }) // at its last picture, as the welcome closes, at the bonus
        {
            player.Minimise(away);
            player.Tap("collectButtonMult");
            player.See<CommercialView>();
            player.Wait(6.1f);
            if (secondsAfterVideo is { } seconds)
            {
                player.Tap("closeButton");
                player.Wait(seconds);
            }

            var cash = player.AmountOf(CurrencyIds.Cash);
            player.CloseAndRestart();
            AssertAbout(income * away.TotalSeconds, player.AmountOf(CurrencyIds.Cash) - cash, income);
        }
    }

    [Play("The next welcome also tells of absences too short for one, and its video doubles them. A commercial is no absence")]
    public static void WelcomeBackAfterShortAbsences(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.InEvent })
        {
            player.Start(save);
            var money = player.Season.businesses[0].businessBalanceData.payoutCurrencyId;
            player.Tap("adButton/button");
            player.WatchCommercial();
            player.WatchCommercial();
            player.Escape();
            var (income, cash) = (Income(player), player.AmountOf(money));
            player.Minimise(TimeSpan.FromSeconds(50));
            player.Minimise(TimeSpan.FromSeconds(20));
            player.Minimise(TimeSpan.FromSeconds(70));
            var told = ReadAmount(player, "currencyEarnedAmountText");
            AssertAbout(player.AmountOf(money) - cash, told, income / 3);
            player.WatchCommercial(button: "collectButtonMult");
            AssertAbout(told, Collect(player, () => player.Tap("collectButtonFinal"), money), income / 3);
            player.SaveNow();
        }
    }

    [Play("At the fair the welcome tells and doubles the fair's takings, and back in the alley those of the alley")]
    public static void WelcomeBackAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        var (income, away) = (Income(player), TimeSpan.FromHours(2));
        var money = player.Season.businesses[0].businessBalanceData.payoutCurrencyId;
        player.CloseAndRestart(away);
        AssertAbout(income * away.TotalSeconds, ReadAmount(player, "currencyEarnedAmountText"), income);
        player.Shot("fair");
        player.WatchCommercial(button: "collectButtonMult");
        var before = player.AmountOf(money);
        player.Tap("collectButtonFinal");
        player.SeeNo<WelcomeBackDialogBase>();
        AssertAbout(income * away.TotalSeconds, player.AmountOf(money) - before, income);
        player.SaveNow();

        player.Minimise(away);
        player.See<WelcomeBackDialog>();
        player.Minimise(player.FairRound().End - player.Stage.Clock.UtcNow + TimeSpan.FromMinutes(1));
        player.See("Closing time!");
        player.Wait(1);
        player.Escape();
        player.WaitUntil(
            () => player.IsInGame && player.Sees("Season 3") && player.Sees<WelcomeBackDialog>(),
            "the alley's welcome"
        );
        var told = ReadAmount(player, "currencyEarnedAmountText");
        player.WatchCommercial(button: "collectButtonMult");
        AssertAbout(told, Collect(player, () => player.Tap("collectButtonFinal")), Income(player));
    }

    [Play("A night with the lid shut gets the same welcome as a minimised window, but not a minute, and not a clock set back")]
    public static void WelcomeBackAfterNight(Player player)
    {
        foreach (var save in new[] { Saves.AfterTutorial, Saves.InEvent })
        foreach (var stops in new[] { true, false }) // the clock that nobody can set, as it does on some systems
        {
            player.Start(save);
            var (income, night) = (Income(player), TimeSpan.FromHours(8));
            Sleep(TimeSpan.FromSeconds(50));
            Assert.False(player.Sees<WelcomeBackDialog>());

            var cash = player.AmountOf(CurrencyIds.Cash);
            Sleep(night);
            player.See("8h 00m");
            AssertAbout(income * night.TotalSeconds, ReadAmount(player, "currencyEarnedAmountText"), income);
            AssertAbout(income * night.TotalSeconds, player.AmountOf(CurrencyIds.Cash) - cash, income);
            player.Shot("welcome");
            player.WatchCommercial(button: "collectButtonMult");
            AssertAbout(income * night.TotalSeconds, Collect(player, () => player.Tap("collectButtonFinal")), income);

            player.Stage.Clock.MoveDeviceTime(TimeSpan.FromMinutes(-10));
            player.Wait(2);
            Assert.False(player.Sees<WelcomeBackDialog>());
            Sleep(TimeSpan.FromHours(1));
            AssertAbout(income * 3600, ReadAmount(player, "currencyEarnedAmountText"), income);

            void Sleep(TimeSpan time)
            {
                if (stops)
                    player.Stage.Clock.MoveDeviceTime(time);
                else
                    player.Stage.Clock.Skip(time);
                player.Wait(2);
            }
        }
    }

    [Play("A window that is closed while minimised may take seconds to save: the next welcome comes all the same")]
    public static void WelcomeBackAfterSlowEnd(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var away = TimeSpan.FromSeconds(70);
        player.Wait(3); // the schemes have collected, so there is something to save
        player.Server.Delay("saveUser", (float)away.TotalSeconds + 1.5f, times: 1);
        player.Stage.Get<AppState>().SetPaused(true);
        player.Stage.Clock.Skip(away);
        player.CloseAndRestart();
        player.See<WelcomeBackDialog>();
    }

    [Play("The welcome also comes if an offer has ended meanwhile, although its end lets the schemes collect first")]
    public static void WelcomeBackAfterOffer(Player player)
    {
        player.Start(Saves.Season3);
        player.Minimise(TimeSpan.FromHours(13));
        player.See("13h 00m");
    }

    [Play("A window that was minimised before the night tells what came in, also if an offer or an x2 has ended meanwhile")]
    public static void WelcomeBackAfterMinimisedNight(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.InEvent })
        foreach (var (awake, time) in new[] { (2, "10h 00m"), (13, "21h 00m"), (20, "01d 04h") })
        {
            player.Start(save);
            player.Tap("adButton/button");
            player.WatchCommercial();
            player.Escape();
            var money = player.Season.businesses[0].businessBalanceData.payoutCurrencyId;
            var cash = player.AmountOf(money);
            player.Stage.Get<AppState>().SetPaused(true);
            player.Stage.Clock.Skip(TimeSpan.FromHours(awake));
            player.Stage.Clock.MoveDeviceTime(TimeSpan.FromHours(8)); // this clock stops while the device sleeps
            player.Wait(3);
            player.See(time);
            var paid = player.AmountOf(money) - cash;
            AssertAbout(paid, ReadAmount(player, "currencyEarnedAmountText"), income: 0);
            player.WatchCommercial(button: "collectButtonMult");
            AssertAbout(paid, Collect(player, () => player.Tap("collectButtonFinal"), money), income: 0);
            player.SaveNow();
        }
    }

    [Play("A laptop that wakes by itself, or is shut again before the end of the welcome: one welcome for all, and one video")]
    public static void WelcomeBackRestlessNight(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.InEvent })
        {
            player.Start(save);
            var money = player.Season.businesses[0].businessBalanceData.payoutCurrencyId;
            var (income, cash) = (Income(player), player.AmountOf(money));
            Sleep(TimeSpan.FromHours(1));
            Sleep(TimeSpan.FromHours(2));
            player.See("3h 00m");
            AssertAbout(player.AmountOf(money) - cash, ReadAmount(player, "currencyEarnedAmountText"), income);

            player.Tap("collectButtonMult");
            player.See<CommercialView>();
            Sleep(TimeSpan.FromHours(2));
            player.Wait(2);
            player.Tap("closeButton");
            player.See<WelcomeBackCollectDialog>();
            Sleep(TimeSpan.FromHours(2));
            player.Shot("grown");
            AssertAbout(income * 7 * 3600, Collect(player, () => player.Tap("collectButtonFinal"), money), income);

            player.SaveNow();
            Sleep(TimeSpan.FromSeconds(180.5));
            player.See("03m 01s");
            player.Tap("collectButtonNoBonus");
            Sleep(TimeSpan.FromSeconds(240.5)); // while the dialog closes
            player.See("04m 01s");
        }

        void Sleep(TimeSpan time)
        {
            player.Stage.Clock.MoveDeviceTime(time);
            player.Wait(5);
        }
    }

    [Play("Who leaves during a commercial is told what came in meanwhile, and its x2 begins with the return")]
    public static void WelcomeBackAfterVideo(Player player)
    {
        foreach (var hoursAsleep in new[] { 0, 8 })
        {
            player.Start(Saves.Season3);
            player.Wait(1);
            var cash = player.AmountOf(CurrencyIds.Cash);
            player.Tap("adButton/button");
            player.Tap("watchButton");
            player.See<CommercialView>();
            player.Minimise(TimeSpan.FromHours(1));
            player.Stage.Clock.MoveDeviceTime(TimeSpan.FromHours(hoursAsleep));
            player.Wait(6.1f);
            player.Tap("closeButton");
            var told = ReadAmount(player, "currencyEarnedAmountText");
            player.Shot("welcome");
            player.See("Watch for x2");
            AssertAbout(told, player.AmountOf(CurrencyIds.Cash) - cash, Income(player));
            player.SaveNow();
            player.See("3h 59m"); // of the x2, which the night has cost nothing
        }
    }

    [Play("An open welcome takes new figures, and goes with a reset, which pays a video's bonus. Time of play is no time away")]
    public static void WelcomeBackStaysOpen(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Minimise(TimeSpan.FromHours(1));
        player.See<WelcomeBackDialog>();
        player.Minimise(TimeSpan.FromHours(1));
        var welcome = (WelcomeBackPresentation)player.Services.presentationManager.activePresentation!;
        welcome.UpdatePresentationValues(4.32e12, TimeSpan.FromHours(7));
        player.See("7h");
        Assert.Equal(4.32e12, ReadAmount(player, "currencyEarnedAmountText"), tolerance: 1e9);
        player.Tap("collectButtonNoBonus");
        player.Wait(1);
        Assert.False(player.Sees<WelcomeBackDialog>());

        player.Minimise(TimeSpan.FromHours(1));
        player.See<WelcomeBackDialog>();
        player.LetPass(TimeSpan.FromMinutes(5));
        Reset();
        player.Wait(2);
        Assert.False(player.Sees<WelcomeBackDialog>());
        player.Minimise(TimeSpan.FromHours(1));
        player.WatchCommercial(button: "collectButtonMult");
        player.See<WelcomeBackCollectDialog>();
        var (income, cash) = (Income(player), player.AmountOf(CurrencyIds.Cash));
        Reset();
        AssertAbout(income * 3600, player.AmountOf(CurrencyIds.Cash) - cash, income);

        void Reset()
        {
            player.Services.screenController.HardReset();
            player.Wait(0.1f);
            player.WaitForGame();
        }
    }

    [Play("A welcome is dropped if the tutorial lights the fire meanwhile, and the next one tells nothing of what has burnt")]
    public static void WelcomeBackBeforeFire(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.Minimise(TimeSpan.FromHours(1));
        player.See<WelcomeBackDialog>();
        player.Minimise(TimeSpan.FromSeconds(50));
        player.Services.screenController.HandleDumpsterFireFlowBegin();
        player.Season.onAscendReceivedData += player.Services.screenController.HandleDumpsterFireRewardsReceived;
        player.Season.BeginAscend();
        player.SeeNo<WelcomeBackDialog>();
        player.PutOutFire();
        player.TakeFireRewards();
        player.LeaveFire();
        player.Wait(0.6f);

        player.SetAmount(CurrencyIds.Cash, 1e6);
        player.Tap("animation/button");
        player.Tap("automateBubble");
        player.Tap("automateButton");
        var cash = player.AmountOf(CurrencyIds.Cash);
        player.Minimise(TimeSpan.FromHours(1));
        AssertAbout(player.AmountOf(CurrencyIds.Cash) - cash, ReadAmount(player, "currencyEarnedAmountText"), Income(player));
    }

    [Play("The bonus counts whole cycles, also where speed times count isn't exact")]
    public static void WelcomeBackCycles(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var welcome = new WelcomeBackPresentation(0, default, [], isInEvent: false, player.Services);
        foreach (var (speed, count, bonus) in new[] { (1.1, 3, 3), (0.7, 1, 1), (7.0, 1_000_000, 148_114) })
            Assert.Equal(bonus, welcome.CalculateCountForBonus(new() { speed = speed, count = count }));
    }

    [Play("An income beyond the largest number is told as that number")]
    public static void WelcomeBackToLargestNumber(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var scheme = player.Season.businesses[0];
        var balance = (VantorBusinessBalanceData)scheme.businessBalanceData;
        var usual = balance.basePayout;
        balance.basePayout = 1e308;
        player.Services.presentationManager.InitWelcomeBackPresentation(
            TimeSpan.FromHours(1),
            0,
            [
                new()
                {
                    business = scheme,
                    speed = 1,
                    count = 3600,
                },
            ]
        );
        player.See<WelcomeBackDialog>();
        balance.basePayout = usual; // before the scheme pays, which the server would correct
        player.See("179.76 dt");
    }

    private static double Income(Player player) =>
        player
            .Season.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
            .Sum(scheme => player.Services.economy.GetPayout(scheme, true) / scheme.speed);

    /// <returns>How much cash has come when the dialog is gone.</returns>
    private static double Collect(Player player, Action close, string money = CurrencyIds.Cash)
    {
        var cash = player.AmountOf(money);
        close();
        player.SeeNo<WelcomeBackDialogBase>();
        return player.AmountOf(money) - cash;
    }

    private static double ReadAmount(Player player, string name)
    {
        player.See<WelcomeBackDialogBase>();
        var words = player.Find(name).GetBelow<Label>().First().Text.Split('+')[^1].Split(' ');
        player.Wait(1); // the whole amount stands there from the first picture on, and the window needs a moment
        var thousands = words.Length > 1 ? "KMBT".IndexOf(words[1], StringComparison.Ordinal) + 1 : 0;
        return double.Parse(words[0], System.Globalization.CultureInfo.InvariantCulture) * Math.Pow(1000, thousands);
    }

    /// <summary>Shown amounts are rounded, and the schemes work on while the play looks.</summary>
    private static void AssertAbout(double expected, double actual, double income) =>
        Assert.Equal(expected, actual, tolerance: expected / 100 + income * 15);
}
