namespace Vantor.ContentTools;

/// <summary>Reads sheets, texts and story, checks them, and writes the content files.</summary>
public sealed class ContentFiles : IBuildStep
{
    public void Run(ContentBuild build)
    {
        var sheets = new SheetFolder(build);
        foreach (var record in sheets.Rows.Select(row => row.Record))
            build.Records.AddData(record.id, record, record.GetType());
        ImpliedData.Complete(build.Records);

        var story = ReadStory(build);
        var texts = ReadTexts(build, story);
        build.Texts = texts.Texts;
        if (!build.Report.isSuccess)
            return; // rules follow references, which may be broken

        build.Translations = Translations.Read(build, texts);
        var world = new ContentWorld(build.Records, sheets);
        ContentRules.Check(build, world);
        build.Check("texts", () => TextRules.Faults(world, build.Texts));
        build.Check("story", () => StoryRules.Faults(world, story));
        var assets = build.AssetFolder;
        build.Check("tutorial", () => TutorialRules.Faults(world, story, assets));
        build.Check("pictures of schemes and cards", () => PictureRules.SchemesAndCards(world, assets));
        build.Check("pictures of money and rarities", () => PictureRules.MoneyAndRarities(world, assets));
        build.Check("pictures of products", () => PictureRules.Products(world, assets));
        build.Check("pictures of offers", () => PictureRules.Offers(world, assets));
        build.Check("assets of events", () => PictureRules.Events(world, assets));
        build.Check("pages that pay eggs", () => PictureRules.Pages(world, build.ContentFolder));
        build.Check("what opens when", () => CorralRules.Faults(world, assets));
        build.Check("ids in views", () => IdRules.Faults(world, assets));
        if (!build.Report.isSuccess)
            return;

        new StoryRecords(build.Records).Add(story.Scenes);
        using var files = new NewContentFiles(build.Records);
        if (!build.Check("content files", () => files.Write(world)))
            return;

        build.RemoveMadeAssets();
        LocalizationFiles.Write(build);
        new SettingsFile(build).Write();
        CardFigures.Write(build, world, assets);
        OfferPictures.Write(build, world);
        new LeaderboardFiles(build).Write(world);
        files.MoveTo(build.OutputFolder);
    }

    private static StoryFile ReadStory(ContentBuild build)
    {
        var file = Path.Combine(build.ContentFolder, "story", "story.md");
        var story = new StoryFile(file, "");
        build.Check("form of the story", () =>
        {
            story = new StoryFile(file, File.ReadAllText(file));
            ContentFaultException.ThrowIfAny(story.Faults);
        });
        return story;
    }

    private static TextTable ReadTexts(ContentBuild build, StoryFile story)
    {
        var texts = new TextTable();
        foreach (var table in TextTable.FilesIn(Path.Combine(build.ContentFolder, "texts", "english")))
            build.Check("table of texts", () => texts.AddTable(table));
        texts.AddStory(story.Scenes);
        return texts;
    }
}
