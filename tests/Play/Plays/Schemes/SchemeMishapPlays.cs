using Tessaro.Engine;

namespace Vantor.Play;

public static class SchemeMishapPlays
{
    private const double Cash = 1e6;

    private static readonly Action<Player>[] Deeds =
    [
        player => TapWildly(player, "animation/button"),
        player => TapWildly(player, "buyProgressButton"),
        OpenAndCloseAutopilot,
        Automate,
    ];

    [Play(
        "Wild clicks, a silent server and a kill at each step of a scheme: afterwards both the purchase and its price are there, or neither"
    )]
    public static void SchemeInterrupted(Player player)
    {
        foreach (var isOnline in new[] { true, false })
            for (var count = 1; count <= Deeds.Length; count++)
            {
                player.Start(Saves.Season8);
                player.Services.screenController.SetAutomationEnabled(true);
                player.SetAmount(CurrencyIds.Cash, Cash);
                if (!isOnline)
                    player.Server.Silence("saveUser");

                List<(int Customers, bool IsAutomated, double? Spent)> states = [StateOf(player)];
                foreach (var deed in Deeds[..count])
                {
                    deed(player);
                    states.Add(StateOf(player));
                }

                player.Kill();
                player.Server.Recover();
                player.Reopen();
                Assert.Contains(StateOf(player), states);
                player.Close();
            }
    }

    [Play("Customers whose bonus's crate the server didn't fill neither come nor cost anything")]
    public static void CustomersWithoutCrate(Player player)
    {
        player.ExpectError("Bad DiceBag Request");
        player.Load(Saves.Season3);
        player.Server.Refuse("getDiceBag");
        player.Launch();
        player.WaitForGame();
        player.SetAmount(CurrencyIds.Cash, 1e200);
        var scheme = player.Season.businesses[0];
        while (
            scheme.breakpointSequence.GetBreakpoint(scheme.businessSavedData.breakpointLevel) is VantorBreakpoint { Crate: null }
        )
            scheme.IncrementProgression(scheme.CustomersToBonus());
        scheme.IncrementProgression(scheme.CustomersToBonus() - 1);
        player.Wait(5);
        player.SeeCardsThrough();
        var (customers, arrival) = (scheme.businessSavedData.progression, player.Find("customerArrival").Get<Animator>()!);
        player.Tap("buyProgressButton");
        player.See("The Crate Is Stuck");
        Assert.Equal((customers, false), (scheme.businessSavedData.progression, arrival.IsPlaying("Arrive")));

        player.Server.Recover();
        player.Escape();
        player.Wait(1);
        player.Tap("buyProgressButton");
        player.WaitUntil(() => arrival.IsPlaying("Arrive"), "the customer");
    }

    [Play("Two fingers on the schemes pull them like one")]
    public static void TwoFingers(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.See<SchemeActiveView>().Object;
        player.Wait(1);
        var heights = new List<float> { player.PlaceOf(scheme).Y };
        player.SwipeWithTwoFingers(new(0.3f, 0.3f), new(0.7f, 0.5f), by: new(0, 0.1f), () =>
            heights.Add(player.PlaceOf(scheme).Y)
        );
        Assert.InRange(heights[^1] - heights[0], 0.05f, 0.15f);
        Assert.All(heights.Zip(heights[1..]), step => Assert.InRange(step.Second - step.First, -0.01f, 0.03f));
    }

    /// <summary>On autopilot the scheme earns all the time, so the money can't be compared any more.</summary>
    private static (int Customers, bool IsAutomated, double? Spent) StateOf(Player player)
    {
        var saved = player.Season.businesses[0].businessSavedData;
        return (saved.progression, saved.isAutomated, saved.isAutomated ? null : Cash - player.AmountOf(CurrencyIds.Cash));
    }

    private static void OpenAndCloseAutopilot(Player player)
    {
        player.Tap("automateBubble");
        player.Wait(0.5f);
        player.Escape();
        player.Escape();
        player.SeeNo<AutomationDialog>();
    }

    private static void Automate(Player player)
    {
        player.Tap("automateBubble");
        player.See<AutomationDialog>();
        TapWildly(player, "automateButton");
        player.SeeNo<AutomationDialog>();
    }

    private static void TapWildly(Player player, string name)
    {
        player.WaitUntil(() => player.CanTap(name), name);
        var target = player.Find(name);
        for (var taps = 0; taps < 4; taps++)
            player.TapOver(target);
    }
}
