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
