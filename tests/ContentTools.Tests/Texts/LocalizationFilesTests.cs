using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.ContentTools.Tests;

public sealed class LocalizationFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("alley-texts-").FullName;

    [Theory]
    [InlineData("Remote/global/coredata", "Assets/AssetBundles/_Global/CoreData/Localization/")]
    [InlineData("Local/startup", "Assets/AssetBundles/Startup/Localization/")]
    public void The_game_finds_its_texts_in_the_bundles(string bundle, string path)
    {
        Directory.CreateDirectory(Path.Combine(folder, "AssetBundles"));
        var build = new ContentBuild(folder, Path.Combine(folder, "out"))
        {
            Texts = new Dictionary<string, string> { ["Fox.line"] = "\"Who?\" <he> said\\nTwice" },
            Translations = new Dictionary<string, IReadOnlyDictionary<string, string>>
            {
                ["German"] = new Dictionary<string, string> { ["Fox.line"] = "Wer?" },
            },
        };
        LocalizationFiles.Write(build);
        new AssetBundles().Run(build);
        Assert.True(build.Report.isSuccess, build.Report.Summary().ToString());

        using var stage = new Stage(DateTime.UnixEpoch);
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Open(Path.Combine(build.OutputFolder, "AssetBundles/Android", bundle));

        var languages = library.Find<LocalizationMetaData>(path + LocalizationMetaData.FILENAME)!;
        Assert.Equal(["English", "German"], languages.libraries);
        Assert.Equal(languages.libraries, languages.displayNames);
        Assert.Equal(["\"Who?\" <he> said\nTwice", "Wer?"], languages.libraries.Select(FoxIn));

        string FoxIn(string language)
        {
            var texts = new LocalizationRuntime(languages);
            texts.SetLibrary(library.Find<LocalizationLibrary>($"{path}{language}.asset")!);
            return texts.GetLocalized("Fox.line");
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
