/*
 * Plays a guest through the fair, swaps the content for a changed build, and checks what becomes
 * of the fair and its prizes. The plays share WinAndUpdate, which builds the content, wins
 * tickets, closes, updates and reopens; changes to a ChangedContent must therefore come before
 * that call. Where the fair's prizes are at stake, SeeOldPrizes then restarts eight days later and
 * compares what the player owns before and after collecting.
 */
using Vantor.ContentTools.Tests;

namespace Vantor.Play;

/// <summary>Yesterday's game at the fair meets today's content.</summary>
public static class FairUpdatePlays
{
    [Play("A fair that an update withdraws leaves its guest in the alley, and still pays what was won there")]
    public static void FairWithdrawn(Player player) => Withdraw(player);

    [Play("The same if the fair's content is deleted, too")]
    public static void FairDeleted(Player player) =>
        Withdraw(player, built =>
            File.Delete(Path.Combine(built, $"contents/content_{Fair.ContentId.ToLowerInvariant()}.bytes"))
        );

    [Play("An update gives the fair other prizes and fewer of them: what was won is paid as it was promised")]
    public static void FairPrizesChanged(Player player)
    {
        using var content = new ChangedContent();
        // Range(1, 9) runs from 1 to 9, so entry 0 alone keeps its data; it gets another reward
        // below, and the main amount drops to 1 to match.
        foreach (var prize in Enumerable.Range(1, 9))
            content.Set("VantorEventData", Fair.EventNumber, $"milestoneDatas/{prize}/*", "");
        content.Set("VantorEventData", Fair.EventNumber, "milestoneDatas/0/rewardId", "303");
        content.Set("VantorEventData", Fair.EventNumber, "mainMilestoneAmount", "1");
        // With one main milestone left, story conditions that wait for 3, 7 or 9 claimed ones
        // could not be met.
        foreach (var milestone in new[] { 3, 7, 9 })
            content.Replace("story/story.md", $"NumMilestoneClaimed {milestone}", "NumMilestoneClaimed 1");
        // Puts a 9 before the number that follows, so 65 would read 965, and a prize paid from the
        // new content would break the sums in SeeOldPrizes.
        content.Replace("leaderboards.json", "\"Currency1\": ", "\"Currency1\": 9");
        WinAndUpdate(player, content);
        player.WaitForFair();

        SeeOldPrizes(player);
    }

    [Play("An update puts a new season before those that the player knows: who is at the fair may stay")]
    public static void FairBeforeNewSeason(Player player)
    {
        using var content = new ChangedContent();
        string[] seasons = ["1", "8", "2", "3", "4", "5", "6", "7"];
        // Place 0 keeps season 1, place 1 gets season 8, and seasons 2 to 7 each move one place
        // back.
        foreach (var (place, season) in seasons.Index())
            content.Set("VantorContentData", "1", $"playthroughDatas/{place}/playthroughSeasonPairs/0/seasonDataId", season);
        content.Set("AutomateBusinessesGoal", "16", "rewardId", "1130"); // the new season's first card
        WinAndUpdate(player, content);
        player.WaitForFair();
    }

    [Play("While the files of a running server are replaced, the fair goes on with what it has read")]
    public static void FairDuringUpdate(Player player)
    {
        using var content = new ChangedContent();
        WinAndUpdate(player, content);
        player.WaitForFair();
        // The game is already running on this folder, so the tickets won next have to count
        // without it.
        Directory.Delete(content.Output, recursive: true);
        player.WinTickets(1700);
        player.Close();
    }

    /// <param name="change">is given the folder of the built content</param>
    private static void Withdraw(Player player, Action<string>? change = null)
    {
        using var content = new ChangedContent();
        // Closes the events list at once and leaves the old entries under another key, which keeps
        // the JSON valid without cutting them out.
        content.Replace("settings.json", "\"events\": [", "\"events\": [], \"formerly\": [");
        WinAndUpdate(player, content, change);
        player.WaitForAlley();
        Assert.False(player.CanTap("fairBubble"));

        SeeOldPrizes(player);
    }

    private static void WinAndUpdate(Player player, ChangedContent content, Action<string>? change = null)
    {
        // Built before the game starts, so that content which does not build fails here with its
        // report.
        var report = content.Build();
        Assert.True(report.isSuccess, report.Report().ToString());
        // Runs after the build, since a file deleted earlier would not be there yet.
        change?.Invoke(content.Output);

        player.Start(Saves.InEvent);
        player.WinTickets(150, 400, 800, 1300);
        Boards.Score(player, 50_000);
        player.Close();
        player.Update(content.Output);
        player.Reopen();
    }

    /// <summary>The first four of the fair's, and those of the leaderboard's first place.</summary>
    private static void SeeOldPrizes(Player player)
    {
        player.CloseAndRestart(TimeSpan.FromDays(8));
        player.WaitForAlley();
        string[] prizes = [CurrencyIds.Eggs, CardIds.Speaker, CardIds.Moustache];
        // ConvertAll reads the amounts at once; a lazy query would read them after collecting and
        // find no difference.
        var before = Array.ConvertAll(prizes, player.AmountOf);
        player.OpenPrizes();
        player.Shot("prizes");
        player.CollectPrizes();
        // In the order of the prizes array: 75 eggs, one Speaker and five Moustache, counted as
        // gains so that earlier belongings do not matter.
        Assert.Equal([10 + 65, 1, 5], prizes.Zip(before, (prize, had) => player.AmountOf(prize) - had));
    }
}
