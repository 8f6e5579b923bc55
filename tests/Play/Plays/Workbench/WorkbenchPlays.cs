using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The saves and the player's ways to end and trouble the game do what the other plays rely on.</summary>
public static class WorkbenchPlays
{
    [Play("Each named save opens where its name says")]
    public static void NamedSaves(Player player)
    {
        Open(Saves.AfterTutorial);
        Assert.True(player.Season.businesses[0].businessSavedData.isAutomated);

        Open(Saves.BeforeFire);
        Assert.Equal(("Episode1", true), (player.Season.seasonData.id, player.Season.CanAscend()));

        Open(Saves.Season3);
        Assert.Equal("Episode3", player.Season.seasonData.id);

        Open(Saves.Rich);
        Assert.All(player.Services.currencyManager.GetAllVantorCurrencies(), card => Assert.True(card.isUnlocked));
        Assert.True(player.AmountOf(CurrencyIds.Eggs) >= 50_000);

        void Open(Save save)
        {
            player.Start(save);
            player.Wait(2);
            player.Shot(save.Name);
            player.Close();
            player.Reopen();
        }
    }

    [Play("A closed game has saved, a killed one hasn't, and the schemes earn while it is closed or minimised")]
    public static void CloseAndKill(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.SetAmount(CurrencyIds.Cash, 1e9);
        var before = Customers();

        Change();
        player.KillAndRestart();
        Assert.Equal((before, false), (Customers(), player.Stage.Get<Preferences>().Has("changed")));

        Change();
        player.CloseAndRestart();
        Assert.Equal((before + 1, true), (Customers(), player.Stage.Get<Preferences>().Has("changed")));

        EarnsAnHour(player, player.CloseAndRestart);
        EarnsAnHour(player, time => player.LetPass(time));
        EarnsAnHour(player, player.Minimise);

        int Customers() => player.Season.businesses[0].businessSavedData.progression;

        void Change()
        {
            player.SaveNow();
            player.Season.businesses[0].IncrementProgression(1);
            player.Stage.Get<Preferences>().SetInt("changed", 1);
        }
    }

    [Play("What waits for a late reply goes on at once when it comes, and not on another thread at some frame")]
    public static void SameCourseEachTime(Player player)
    {
        var reply = new TaskCompletionSource();
        var thread = WaitForReply();
        reply.SetResult();
        Assert.Equal(Environment.CurrentManagedThreadId, thread.Result);

        async Task<int> WaitForReply()
        {
            await reply.Task.ConfigureAwait(false); // as the game's calls do
            return Environment.CurrentManagedThreadId;
        }
    }

    [Play("The play's server fails, stays silent, is late and refuses on request")]
    public static void ServerTrouble(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.SetAmount(CurrencyIds.Cash, 1e9);
        player.Patience = 60;
        var server = player.Server;

        Assert.Equal(3, Save(() => server.Fail("saveUser", times: 2)).Requests);
        Assert.Equal(2, Save(() => server.LoseReply("saveUser", times: 1)).Requests);
        Assert.InRange(Save(() => server.Silence("saveUser", times: 1)).Seconds, 5, 60);
        Assert.InRange(Save(() => server.Delay("saveUser", 3, times: 1)).Seconds, 3, 3.2);

        player.ExpectError("didn't take a batch");
        Save(() => server.Refuse("saveUser"));
        player.See<ErrorDialog>();

        (int Requests, double Seconds) Save(Action trouble)
        {
            player.CloseAndRestart();
            var (requests, began) = (server.CountOf("saveUser"), player.Stage.Clock.UtcNow);
            trouble();
            player.Season.businesses[0].IncrementProgression(1);
            player.SaveNow();
            return (server.CountOf("saveUser") - requests, (player.Stage.Clock.UtcNow - began).TotalSeconds);
        }
    }

    private static void EarnsAnHour(Player player, Action<TimeSpan> pass)
    {
        var (cash, income) = (player.AmountOf(CurrencyIds.Cash), AutomatedIncome.PerSecond(player.Season.businesses));
        pass(TimeSpan.FromHours(1));
        player.Wait(5);
        Assert.InRange((player.AmountOf(CurrencyIds.Cash) - cash) / (income * 3600), 0.98, 1.02);
    }
}
