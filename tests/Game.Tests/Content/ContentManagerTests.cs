/*
 * Runs the content manager against a small set of saved content files that a test server hands out
 * by call name. The constructor starts the loading of the global data, but results arrive only
 * while Wait steps the stage, so each test calls Wait before it looks. Callbacks and the error
 * event write into one list, told, which tests clear between steps to see only what the next step
 * reports. Loaded records end up in the DataManager that the tests query.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class ContentManagerTests : IDisposable
{
    private readonly SmallContent content = new();
    private readonly Stage stage = new(new DateTime(2030, 1, 1));
    private readonly TestServer server = new();
    private readonly DataManager records = new();
    private readonly FlatBufferContentManager manager = new();
    private readonly List<string> told = [];
    private readonly byte[][] files;

    public ContentManagerTests()
    {
        // Save returns the files in a fixed order: global, content, episode, plotpoints. The tests
        // rely on these positions.
        files = content.Save();
        server.Files["service/getGlobalData"] = files[0];
        server.Files["service/getContentData VantorContent1"] = files[1];
        server.Files["service/getEpisodeData Episode1"] = files[2];
        server.Files["service/getPlotpointData Episode1"] = files[3];

        records.Load(null);
        manager.Init(records, server, message => told.Add($"error: {message}"), () => told.Add("loaded"));
        // Added after Init, which is early enough because the loading goes on only when the stage
        // steps.
        manager.onBackendError += (error, message) => told.Add($"{error}: {message}");
    }

    public void Dispose()
    {
        stage.Dispose();
        content.Dispose();
    }

    [Fact]
    public void A_missing_file_comes_from_the_server()
    {
        Wait();

        Assert.Equal(["loaded"], told);
        Assert.True(records.HasData<VantorRarityData>("Rarity1"));
    }

    [Fact]
    public void A_file_in_the_players_folder_spares_the_call()
    {
        // Init has already run in the constructor, so this counts on the manager looking for the
        // file no sooner than the first step.
        Store("global.bytes", [.. files[0], 1, 2, 3]); // what follows the file's end doesn't matter
        Wait();

        Assert.Equal(["loaded"], told);
        Assert.Empty(server.FilesAskedFor);
    }

    [Fact]
    public void A_damaged_file_is_fetched_again()
    {
        Store("global.bytes", files[0][..100]);
        Wait();

        Assert.Equal(["loaded"], told);
        // The cut file leads to one call to the server and, as told shows, to no error.
        Assert.Equal(["service/getGlobalData"], server.FilesAskedFor);
    }

    [Fact]
    public void Failures_are_told_once()
    {
        server.Files.Remove("service/getGlobalData");
        Wait();
        // One failure gives two entries, one from the caller's own callback and one from the
        // event, and neither may repeat.
        Assert.Equal(["error: No service/getGlobalData", "PathNotFound: No service/getGlobalData"], told);

        told.Clear();
        // Now the server does answer, but with a cut file. That is reported as NetworkError
        // instead of PathNotFound, and nothing of it may be filed.
        server.Files["service/getGlobalData"] = files[0][..100];
        manager.LoadGlobalData(message => told.Add($"error: {message}"), () => told.Add("loaded"));
        Wait();
        Assert.Equal(["error: Could not load Global Data", "NetworkError: Could not load Global Data"], told);
        Assert.Empty(records.GetAllData<IStaticData>());
    }

    [Theory]
    [InlineData("../../secret")]
    [InlineData("a/b")]
    [InlineData("..")]
    public void Ids_never_lead_out_of_the_folder(string id)
    {
        // Lets the global data finish first, so that its "loaded" is cleared and doesn't mix with
        // the answer for the id.
        Wait();
        told.Clear();
        manager.LoadOnlyEpisodeData(id, told.Add, null);
        Wait();

        Assert.Equal([$"Could not load 'episodes' data for episodeId: {id}"], told);
        // The id has to be refused before any call is made, not just before a file is written.
        Assert.DoesNotContain(server.FilesAskedFor, call => call.Contains(id));
    }

    [Fact]
    public void A_season_comes_with_its_story_and_leaves_with_it_but_takes_nothing_of_others_along()
    {
        Wait();
        LoadContent();
        // Taken after the store's content is in, so the comparison at the end shows that unloading
        // removes exactly what the season brought.
        var before = records.GetAllData<IStaticData>().Select(record => record.id).ToHashSet();

        told.Clear();
        manager.LoadEpisodeData("Episode1", null, () => told.Add("loaded"));
        Wait();
        Assert.Equal(["loaded"], told);
        Assert.Single(records.GetAllData<VantorPlotpointSequenceData>());
        Assert.Single(records.GetAllData<IGoalData>());

        // Unloading works at once and needs no Wait.
        manager.UnloadEpisodeData("Episode1");
        Assert.Empty(records.GetAllData<IGoalData>());
        Assert.Empty(records.GetAllData<VantorPlotpointSequenceData>());
        Assert.Equal(before, records.GetAllData<IStaticData>().Select(record => record.id).ToHashSet());
        Assert.True(records.HasData<IRewardData>("Reward1")); // the season's goal names it, the store sells it
    }

    [Fact]
    public void A_season_that_holds_another_one_is_refused()
    {
        Wait();
        told.Clear();
        // The server answers the call for Episode2 with the file of Episode1. The file itself is
        // good, but the id asked for isn't among its records.
        server.Files["service/getEpisodeData Episode2"] = files[2];
        manager.LoadEpisodeData("Episode2", told.Add, () => told.Add("loaded"));
        Wait();

        Assert.Equal(["EpisodeId could not be loaded as it was not in the DataManager: Episode2"], told);
    }

    [Fact]
    public void A_crate_is_removed_with_the_rewards_in_it()
    {
        Wait();
        LoadContent();
        // Without this check the test would also pass if the crate had never been loaded.
        Assert.True(records.HasData<TimerGachaRewardData>("Crate1"));

        manager.RemoveReward("Crate1");
        manager.RemoveReward("Crate1"); // is no error

        string[] removed = ["Crate1", "Reward1", "Reward2"];
        Assert.DoesNotContain(removed, records.HasData<IRewardData>);
    }

    /// <summary>
    /// The global data must have been loaded by an earlier Wait. Only errors are told, so told
    /// stays empty on success.
    /// </summary>
    private void LoadContent()
    {
        manager.LoadContentData("VantorContent1", told.Add, null);
        Wait();
    }

    /// <summary>
    /// The folder is named after the server's dataVersion, so the stored file counts as one of the
    /// current version.
    /// </summary>
    private void Store(string name, byte[] bytes)
    {
        var folder = Directory.CreateDirectory(Path.Combine(stage.Get<DataFolders>().Persistent, "data", server.dataVersion));
        File.WriteAllBytes(Path.Combine(folder.FullName, name), bytes);
    }

    /// <summary>
    /// Ten steps of 0.1 must be enough for whatever a test has started; a load that takes more
    /// frames would look as if it had never answered.
    /// </summary>
    private void Wait()
    {
        for (var frame = 0; frame < 10; frame++)
            stage.Step(0.1);
    }
}
