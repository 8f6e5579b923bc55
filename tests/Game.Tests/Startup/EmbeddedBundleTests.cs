using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Tests;

public sealed class EmbeddedBundleTests : IDisposable
{
    private readonly string package = Directory.CreateTempSubdirectory("package-").FullName;

    public void Dispose() => Directory.Delete(package, recursive: true);

    [Fact]
    public void A_restart_speaks_the_newly_chosen_language_although_its_cover_keeps_the_bundle_open()
    {
        var folder = Path.Combine(package, "content", BuildConfig.BUNDLE_FOLDER, BuildConfig.PLATFORM, "Local");
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(
            Path.Combine(folder, "startup"),
            TestBundle.Make(
                ("LocalizationMetaData.asset", "<LocalizationMetaData libraries='English, German'/>"),
                ("English.asset", "<LocalizationLibrary><entry id='tip' text='Hello'/></LocalizationLibrary>"),
                ("German.asset", "<LocalizationLibrary><entry id='tip' text='Hallo'/></LocalizationLibrary>")
            )
        );
        using var stage = new Stage(DateTime.UnixEpoch);
        stage.Set(new DataFolders { Package = package });
        var bundle = stage.Get<EmbeddedBundle>();
        bundle.Acquire(new EmbeddedAssetsConfig());
        Assert.Equal("Hello", bundle.Texts.GetLocalized("tip"));

        stage.Get<Preferences>().SetString(LocalizationManager.LANGUAGE_PREF, "German");
        bundle.Acquire(new EmbeddedAssetsConfig());
        Assert.Equal("Hallo", bundle.Texts.GetLocalized("tip"));
    }
}
