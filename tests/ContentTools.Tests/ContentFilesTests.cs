/*
 * Builds the real content once, in the RealContent fixture, and checks the files that come out.
 * The tests share the fixture's output folder and records and must only read them; what a test
 * writes goes to a folder of its own. Some tests compare files with the records of the build,
 * others load files back and look for particular ids, so editing the content can break a test
 * without any change in code.
 */
namespace Vantor.ContentTools.Tests;

/// <summary>What the game's real content becomes.</summary>
public sealed class ContentFilesTests : IClassFixture<ContentFilesTests.RealContent>
{
    private readonly string files;
    private readonly IDataManager records;

    public ContentFilesTests(RealContent content) => (files, records) = (content.Output, content.Records);

    [Fact]
    public void Every_content_and_season_has_its_files()
    {
        // File names carry ids in lower case: Episode4 becomes episodes/episode_episode4.bytes.
        // The result is kept as a list because two of the patterns below walk it.
        var seasons = records.GetAllData<EpisodeData>().Select(season => season.id.ToLowerInvariant()).ToList();
        var contents = records.GetAllData<VantorContentData>().Select(content => content.id.ToLowerInvariant());
        string[] expected =
        [
            "global.bytes",
            "leaderboards.json",
            "settings.json",
            .. contents.Select(id => $"contents/content_{id}.bytes"),
            .. seasons.Select(id => $"episodes/episode_{id}.bytes"),
            .. seasons.Select(id => $"plotpoints/plotpoints_{id}.bytes"),
        ];

        Assert.All(expected, file => Assert.True(File.Exists(Path.Combine(files, file)), file));
    }

    [Theory]
    [InlineData("global.bytes")]
    [InlineData("contents/content_vantorcontent1.bytes")]
    [InlineData("contents/content_vantorcontent2.bytes")]
    [InlineData("episodes/episode_episode4.bytes")]
    [InlineData("plotpoints/plotpoints_episode1.bytes")]
    public void What_is_read_and_written_again_is_the_same(string name)
    {
        var records = new DataManager();
        records.Load(null);
        var manager = new FlatBufferContentManager(records);
        // Keyed by the first part of a file's relative path: its folder, or global for
        // global.bytes.
        var read = new Dictionary<string, Action<byte[]>>
        {
            ["global"] = manager.LoadGlobalData,
            ["contents"] = manager.LoadContentData,
            ["episodes"] = manager.LoadEpisodeData,
            ["plotpoints"] = manager.LoadPlotpointData,
        };
        // There is one save for each file in the inline data. A new case needs its own save here,
        // or the comparison finds no file to read.
        Action<string>[] write =
        [
            manager.SaveGlobalData,
            folder => manager.SaveContentData("VantorContent1", folder),
            folder => manager.SaveContentData("VantorContent2", folder),
            folder => manager.SaveEpisodeData("Episode4", folder),
            folder => manager.SavePlotpointData("Episode1", folder),
        ];

        // The file itself first, so that nothing changes the order of its records.
        var all = Directory.GetFiles(files, "*.bytes", SearchOption.AllDirectories);
        // As true sorts above false, descending order puts the file under test first and leaves
        // the others as they were found. Backslashes are replaced because both this comparison and
        // the Split below expect '/'.
        foreach (
            var file in all.Select(file => Path.GetRelativePath(files, file).Replace('\\', '/')).OrderByDescending(name.Equals)
        )
            read[file.Split('/', '.')[0]](File.ReadAllBytes(Path.Combine(files, file)));

        var again = Directory.CreateTempSubdirectory("alley-again-").FullName;
        foreach (var save in write)
            save(again);

        // The bytes are compared, so a changed record order fails just as a changed value does.
        Assert.Equal(File.ReadAllBytes(Path.Combine(files, name)), File.ReadAllBytes(Path.Combine(again, name)));
        Directory.Delete(again, recursive: true);
    }

    [Fact]
    public void A_content_has_its_own_cards_and_schemes()
    {
        var alley = Read("contents/content_vantorcontent1.bytes");
        var fair = Read("contents/content_vantorcontent2.bytes");

        // All schemes of the season must equal the first five of the content, which also holds the
        // season to exactly five.
        Assert.Equal(SchemesOf("Episode1"), alley.GetData<VantorContentData>("VantorContent1").schemeIdsInUnlockOrder.Take(5));
        Assert.Equal(SchemesOf("Episode101"), fair.GetData<VantorContentData>("VantorContent2").schemeIdsInUnlockOrder.Take(5));
        // Currency401 belongs to both contents, while 101 and 201 must each be in one file and
        // absent from the other, so a file with too many records fails as well.
        Assert.True(alley.HasData<VantorCurrencyData>("Currency101") && alley.HasData<VantorCurrencyData>("Currency401"));
        Assert.True(fair.HasData<VantorCurrencyData>("Currency201") && fair.HasData<VantorCurrencyData>("Currency401"));
        Assert.False(fair.HasData<VantorCurrencyData>("Currency101") || alley.HasData<VantorCurrencyData>("Currency201"));

        IEnumerable<string> SchemesOf(string season) =>
            records.GetData<EpisodeData>(season).businessSeasonDatas.Select(scheme => scheme.businessId);
    }

    [Fact]
    public void A_tutorial_plays_over_the_game_with_the_lines_that_Wendel_says()
    {
        var story = Read("plotpoints/plotpoints_episode1.bytes");

        var autopilot = story.GetData<VantorPlotpointSequenceData>("Episode1Seq103");

        Assert.Equal((int)PlotpointSequenceFormat.FTUE, autopilot.plotpointFormat);
        // Comparing whole sequences also fixes the number of frames at two.
        Assert.Equal(
            [true, false],
            autopilot.frameDataIds.Select(id => story.GetData<VantorFrameData>(id).speechBubbleData.active)
        ); // a dialog is open on the second
        Assert.Equal("", story.GetData<VantorFrameData>("Episode1Seq103Frame01").sceneId);
    }

    [Fact]
    public void A_file_prints_as_text()
    {
        var text = new StringWriter();
        RecordText.Write(Read("global.bytes").GetAllData<IStaticData>(), text);

        // The line end keeps a longer id such as Currency30 from matching.
        Assert.Contains($"VantorSimpleCurrencyData Currency3{Environment.NewLine}", text.ToString());
        Assert.Contains("  lootValue: 0.0001", text.ToString());
    }

    [Fact]
    public void A_folder_packs_into_one_document_and_loads_file_by_file()
    {
        var folder = new VantorContentFlatbufferDirectory(files + Path.DirectorySeparatorChar, "7");

        var document = folder.GetBase64InJsonObject();
        // The order of these four keys counts, whereas the content ids below are sorted on both
        // sides so that theirs doesn't.
        Assert.Equal(
            ["episodeDataCollection", "plotpointDataCollection", "contentDataCollection", "globalDataCollection"],
            document.Select(member => member.Key)
        );
        Assert.Equal(
            records.GetAllData<VantorContentData>().Select(content => content.id).Order(),
            document["contentDataCollection"]!.AsObject().Select(file => file.Key).Order()
        );
        // The key is the id in its own case, Episode3, although the file name on disk is in lower
        // case.
        Assert.Equal(
            File.ReadAllBytes(Path.Combine(files, "episodes/episode_episode3.bytes")),
            Convert.FromBase64String(document["episodeDataCollection"]!["Episode3"]!.GetValue<string>())
        );

        var managers = folder.GetDataManagers();
        // Each .bytes file gets a manager of its own, so Episode3 is found under its own key and
        // not in global.
        Assert.Equal(Directory.GetFiles(files, "*.bytes", SearchOption.AllDirectories).Length, managers.Count);
        Assert.True(managers["episodes/Episode3"].HasData<EpisodeData>("Episode3"));
        Assert.False(managers["global"].HasData<EpisodeData>("Episode3"));
    }

    private IDataManager Read(string name) => ContentFileReader.Read(Path.Combine(files, name));

    public sealed class RealContent : IDisposable
    {
        public RealContent()
        {
            // Output is already set here, because property initialisers run before the
            // constructor's body.
            var build = new ContentBuild(Repository.Content, Output);
            new ContentFiles().Run(build);
            // A failed build throws here, and xUnit then fails the tests of the class with the
            // build's summary.
            Assert.True(build.Report.isSuccess, build.Report.Summary().ToString());
            Directory.Delete(build.Cache, recursive: true);
            Records = build.Records;
        }

        public string Output { get; } = Directory.CreateTempSubdirectory("alley-files-").FullName;

        public IDataManager Records { get; }

        public void Dispose() => Directory.Delete(Output, recursive: true);
    }
}
