using Vantor.ContentTools.Tests;

namespace Vantor.Play;

public static class UnusualContentPlay
{
    private static readonly (string Sheet, string Id, string Column, string Value)[] Cells =
    [
        // Dumpster Diving has no bonuses. Those of Bottle Returns only pay, and the first comes with the scheme.
        ("BreakpointSequenceData", "8", "breakpointIds/*", ""),
        ("EpisodeData", "1", "businessSeasonData/0/breakpointModifierDatas/*", ""),
        ("BreakpointData", "101", "progressAmount", "1"),
        // Customers cost nothing, or less each time. One scheme needs no card, another pays nothing.
        ("BusinessBalanceData", "101", "baseProgressionCost", "0"),
        ("BusinessBalanceData", "102", "upgradeableCurrencyBuyRequirements/*", ""),
        ("BusinessBalanceData", "102", "upgradeableCurrencyAutomationRequirements/*", ""),
        ("BusinessBalanceData", "102", "basePayout", "0"),
        ("BusinessBalanceData", "103", "rampingCoefficient", "0.5"),
        // There are two goal slots, and both seasons begin with the same goal.
        ("EpisodeData", "1", "goalDataSequences/2/*", ""),
        ("EpisodeData", "1", "numberOfGoalsRequired", "5"),
        ("EpisodeData", "2", "goalDataSequences/0/goalIds/0", "1"),
        ("GetCustomersForSpecificBusinessGoal", "3", "difficultyIncrement/*", "0"),
        ("GetCustomersForSpecificBusinessGoal", "3", "amount", "1"),
        // The fire pays eggs only. The next season sells no cards.
        ("AscensionRewardData", "1", "ascensionRewardGroups/*", ""),
        ("AscensionRewardData", "1", "ascensionRewardGroups/0/ascendPowerRequired", "0"),
        ("AscensionRewardData", "1", "ascensionRewardGroups/0/rewardIds/0", "302"),
        ("EpisodeData", "2", "purchasableCards/*", ""),
        // Crates hold parts of a beer, or nothing of a kind.
        ("CurrencyRewardData", "204", "min", "0.5"),
        ("TypeRarityCurrencyRewardData", "804", "min", "0"),
        ("VantorGachaRewardData", "721", "gachaSlots/0/gachaItems/0/weight", "0"),
    ];

    [Play("A season whose content has gaps and zeros where ours never does")]
    public static void UnusualContent(Player player)
    {
        using var content = new ChangedContent();
        foreach (var (sheet, id, column, value) in Cells)
            content.Set(sheet, id, column, value);
        var report = content.Build();
        Assert.True(report.isSuccess, report.Report().ToString());

        player.Content = content.Output;
        player.Start(Saves.New);
        new Regular(player, new Deeds()).PlaySeason();
    }
}
