namespace Vantor.Tests;

public class GeneratedPlayTests
{
    /// <summary>Whatever the player does in whatever order: what the actions report is what the player has.</summary>
    [Fact]
    public void Nothing_is_lost_or_made_up()
    {
        var playsWithBreakpoints = Enumerable.Range(0, 40).Count(PlayReachesBreakpoint);
        Assert.True(playsWithBreakpoints > 20, $"Only {playsWithBreakpoints} of 40 plays got anywhere.");
    }

    private static bool PlayReachesBreakpoint(int seed)
    {
        var random = new Random(seed);
        var game = new TestGame { Cash = 2000 };
        var reported = new Dictionary<string, double> { ["Cash"] = 2000 };

        for (var step = 0; step < 400; step++)
        {
            var scheme = game.Schemes[random.Next(2)];
            var card = game.Currencies.GetAllVantorCurrencies()[random.Next(2)];
            switch (random.Next(12))
            {
                case 0:
                    scheme.Buy();
                    break;
                case 1:
                    scheme.Automate();
                    break;
                case 2 or 3:
                    scheme.Collect(1);
                    break;
                case 4 or 5:
                    scheme.IncrementProgression(random.Next(1, 12));
                    break;
                case 6 when card.CanUpgrade():
                    card.Upgrade();
                    break;
                case 7:
                    scheme.businessState!.UpgradeBusiness();
                    break;
                case 8:
                    game.Player.contentId = game.Player.contentId;
                    break;
                case 11 when game.Server.OpenCalls > 0:
                    AnswerOrFail(game.Server, random);
                    break;
                case 9 when random.Next(4) == 0:
                    Ascend(game);
                    break;
                case 10 when random.Next(4) == 0:
                    AddUp(game, reported);
                    game = game.Reopen(TimeSpan.FromHours(random.Next(-5, 100)));
                    break;
                default:
                    game.Wait(random.Next(90));
                    break;
            }

            Assert.All(game.Currencies.GetAllCurrencies(), currency =>
                Assert.True(currency.Get() >= 0 && double.IsFinite(currency.Get()))
            );
        }

        AddUp(game, reported);
        foreach (var (currencyId, amount) in reported)
            Assert.Equal(amount, game.Currencies.GetCurrencyAmount(currencyId), Math.Abs(amount) * 1e-9 + 1e-6);
        return reported.ContainsKey("Beer");
    }

    private static void AnswerOrFail(TestServer server, Random random)
    {
        if (random.Next(3) == 0)
            server.Fail();
        else
            server.Answer(
                """{"dicebag":{"rewardId":"Crate","itemsInBag":[0],"indexItemMap":[{"currencyId":"Beer","amount":7}]}}"""
            );
    }

    /// <summary>The schemes begin again, the currencies stay.</summary>
    private static void Ascend(TestGame game)
    {
        foreach (var scheme in game.Schemes)
        {
            scheme.StopAutomation();
            scheme.businessSavedData.Ascend();
            scheme.Destroy();
            scheme.InitBusinessState();
            scheme.Activate();
        }
    }

    private static void AddUp(TestGame game, Dictionary<string, double> reported)
    {
        foreach (var (currencyId, difference) in game.Actions.Totals)
            reported[currencyId] = reported.GetValueOrDefault(currencyId) + difference;
    }
}
