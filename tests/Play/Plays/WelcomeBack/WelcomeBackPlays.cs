using Tessaro.Engine;

namespace Vantor.Play;

public static class WelcomeBackPlays
{
    private static readonly TimeSpan LongestBonusTime = TimeSpan.FromHours(12);

    [Play("Minimised or closed for a minute, for hours or for a year: the amount told is the amount paid, once")]
    public static void WelcomeBack(Player player)
    {
        foreach (var away in new[] { TimeSpan.FromSeconds(70), TimeSpan.FromHours(5), TimeSpan.FromDays(365) })
        foreach (var isClosed in new[] { false, true })
        {
            player.Start(Saves.AfterTutorial);
            var (cash, income) = (player.AmountOf(CurrencyIds.Cash), Income(player));
            if (isClosed)
                player.CloseAndRestart(away);
            else
                player.Minimise(away);

            var told = ReadAmount(player, "currencyEarnedAmountText");
            var withBonus = ReadAmount(player, "collectButtonMultBonusAmountLabel") + (away > LongestBonusTime ? told : 0);
            AssertAbout(told, player.AmountOf(CurrencyIds.Cash) - cash, income);
            Assert.Equal(away > LongestBonusTime, player.Sees("MAX") && player.Sees("Watch for more"));
            player.Shot("welcome");

            player.WatchCommercial(button: "collectButtonMult");
            AssertAbout(withBonus, ReadAmount(player, "currencyEarnedAmountText"), income: 0);
            player.Shot("grown");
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
    }

    [Play("Declining pays no bonus; a video that doesn't come pays it once, also when Escape closes the dialog")]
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
    }

    [Play("The bonus counts whole cycles, also where speed times count isn't exact")]
    public static void WelcomeBackCycles(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var welcome = new WelcomeBackPresentation(0, default, [], isInEvent: false, player.Services);
        foreach (var (speed, count, bonus) in new[] { (1.1, 3, 3), (0.7, 1, 1), (7.0, 1_000_000, 6171) })
            Assert.Equal(bonus, welcome.CalculateCountForBonus(new() { speed = speed, count = count }));
    }

    private static double Income(Player player) =>
        player
            .Season.businesses.Where(scheme => scheme.businessSavedData.isAutomated)
            .Sum(scheme => player.Services.economy.GetPayout(scheme, true) / scheme.speed);

    /// <returns>How much cash has come when the dialog is gone.</returns>
    private static double Collect(Player player, Action close)
    {
        var cash = player.AmountOf(CurrencyIds.Cash);
        close();
        player.SeeNo<WelcomeBackDialogBase>();
        return player.AmountOf(CurrencyIds.Cash) - cash;
    }

    private static double ReadAmount(Player player, string label)
    {
        player.See<WelcomeBackDialogBase>();
        player.Wait(1);
        var words = player.Find(label).Get<Label>()!.Text.Split(' ');
        var thousands = words.Length > 1 ? "KMBT".IndexOf(words[1], StringComparison.Ordinal) + 1 : 0;
        return double.Parse(words[0], System.Globalization.CultureInfo.InvariantCulture) * Math.Pow(1000, thousands);
    }

    /// <summary>Shown amounts are rounded, and the schemes work on while the play looks.</summary>
    private static void AssertAbout(double expected, double actual, double income) =>
        Assert.Equal(expected, actual, tolerance: expected / 100 + income * 15);
}
