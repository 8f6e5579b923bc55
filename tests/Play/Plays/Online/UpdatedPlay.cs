/*
 * Checks that a player's game survives a change of content or version. One play runs a game on its
 * own server, ends both, starts the server again with altered content, and compares what the
 * player holds before and after. The others begin with stored saves and look at what the game
 * makes of them. The altered content is made by loading the built files into records, changing
 * these in memory, and saving them into a copy of the content folder.
 */
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

public static class UpdatedPlay
{
    [Play(
        "An update changes prices, the order of goals and schemes, and takes breakpoints and card levels away: the player's game goes on"
    )]
    public static void Updated(Player player)
    {
        using var server = new OwnServer(player.Stage);
        var game = new LongGame(player.Stage, server.Connect());
        game.PlayFor(TimeSpan.FromMinutes(20));
        var before = HoldingsOf(game);
        game.Close();
        // The old server must be gone before the next one starts, as both use the same database
        // file.
        server.End();

        server.Start(MakeUpdate(player.Stage.Get<DataFolders>()));
        using var updated = new LongGame(player.Stage, server.Connect());
        // Compared before any further play, so a difference comes from the update and not from new
        // earnings. Values that are recomputed, such as payoutPerSecond, are left out by
        // SavedStates.
        SavedStates.RequireSame(before, HoldingsOf(updated), "After the update the game");

        var actions = updated.Session.Services.actionManager;
        // From here on a correction means that game and server reckon differently with the new
        // prices.
        actions.onServerCurrencyCorrection += (id, delta) =>
            throw new PlayFailedException($"The server corrects {id} by {delta}.");
        updated.PlayFor(TimeSpan.FromMinutes(5));
        updated.Close();
    }

    [Play(
        "A game that the first version saved goes on: its customers keep their bonuses, it gets pocket money, and its fire can be lit"
    )]
    public static void FirstVersion(Player player)
    {
        player.Start(Saves.FirstVersion);
        Assert.Equal((64, 140), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CurrencyIds.Beer)));
        player.Server.WithPlayer(stored => Assert.Equal(10, new Purse(stored, new(0, 0)).Left));
        foreach (var scheme in player.Season.businesses)
        {
            var saved = scheme.businessSavedData;
            // The saved breakpoint level must agree with the one that the sequence gives for the
            // saved progression.
            Assert.Equal(scheme.breakpointSequence.GetBreakpointLevel(0, saved.progression), saved.breakpointLevel);
        }

        player.BurnSeason();
        player.See("Season 2");
    }

    [Play("An update has removed the last season: its players find themselves in the one before it, with goals and all")]
    public static void SeasonRemoved(Player player)
    {
        player.Start(Saves.Season8);
        // The index counts from zero: 8 points past the last season, and the game must come back
        // to 7, which it shows as Season 8.
        var season = SavedDataUtilities.GetKey(VantorLoadUtility.MAIN_GAME_CONTENT_ID, ContentSavedData.CURRENT_SEASON_INDEX);
        player.Server.WithPlayer(stored => stored.State[season] = "8"); // a ninth one
        player.KillAndRestart();
        player.See("Season 8");
        Assert.All(player.Season.goals, Assert.NotNull);
    }

    /// <summary>
    /// Goals are left out, because the update changes them. The dot after VantorScheme1 keeps out
    /// keys such as those of a VantorScheme10.
    /// </summary>
    private static Dictionary<string, string> HoldingsOf(LongGame game) =>
        SavedStates
            .Of(game.Session)
            .Where(entry => entry.Key.Contains("Currency") || entry.Key.Contains("VantorScheme1."))
            .ToDictionary();

    /// <returns>The folder of the new content.</returns>
    private static string MakeUpdate(DataFolders folders)
    {
        var (old, update) = (Path.Combine(folders.Package, "content"), Path.Combine(folders.Persistent, "update"));
        // Everything is loaded first, so that Change finds the records of the content and of the
        // seasons together.
        var records = new DataManager();
        records.Load(null);
        var files = new FlatBufferContentManager(records);
        files.LoadGlobalData(File.ReadAllBytes(Path.Combine(old, "global.bytes")));
        files.LoadContentData(File.ReadAllBytes(Path.Combine(old, "contents/content_vantorcontent1.bytes")));
        foreach (var episode in Directory.GetFiles(Path.Combine(old, "episodes")))
            files.LoadEpisodeData(File.ReadAllBytes(episode));

        Change(records);
        foreach (
            var file in Directory.GetFiles(old, "*.bytes", SearchOption.AllDirectories).Concat(Directory.GetFiles(old, "*.json"))
        )
        {
            var copy = Path.Combine(update, Path.GetRelativePath(old, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Copy throws if the file exists, so the update can be made only once in a persistent
            // folder.
            File.Copy(file, copy);
        }

        // Saved after the copying: the other way round, Copy would throw at a file that is already
        // there.
        files.SaveContentData("VantorContent1", update);
        files.SaveEpisodeData("Episode1", update);
        return update;
    }

    private static void Change(DataManager records)
    {
        // A cost of 10, a payout of 4 and a speed of 3 become 20, 12 and 6.
        foreach (var balance in records.GetAllData<VantorBusinessBalanceData>())
            (balance.baseProgressionCost, balance.basePayout, balance.baseSpeed) = (
                balance.baseProgressionCost * 2,
                balance.basePayout * 3,
                balance.baseSpeed * 2
            );
        // Keeps the first two breakpoints; a sequence with fewer would throw here.
        foreach (var sequence in records.GetAllData<VantorBreakpointSequenceData>())
            sequence.breakpointIds = sequence.breakpointIds[..2];
        foreach (var card in records.GetAllData<VantorCurrencyData>())
            card.upgradeLevelDatas = card.upgradeLevelDatas[..1];

        var season = records.GetData<EpisodeData>("Episode1");
        // The first sequence loses all goals but one, the second is turned round, and so are the
        // schemes. A game that finds them by position instead of by id would now mix them up.
        season.goalDataSequences[0].goalIds = season.goalDataSequences[0].goalIds[..1];
        Array.Reverse(season.goalDataSequences[1].goalIds);
        Array.Reverse(season.businessSeasonDatas);
    }
}
