using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

/// <summary>Shows authored views without the game around them: with their texts, sample values and clips.</summary>
internal sealed class ViewPreview
{
    private const string TemplateEnding = ".prefab";
    private const string AssetRoot = "Assets/AssetBundles/";
    private const string GameSet = "Remote/global";
    private const string StartupSet = "Local";

    private readonly Stage stage;
    private readonly AssetLibrary library;
    private readonly string bundlesFolder;
    private SceneObject? shown;

    /// <param name="set">The bundles to load: one of <see cref="BundleSets"/>.</param>
    private ViewPreview(Stage stage, string content, string set)
    {
        this.stage = stage;
        bundlesFolder = BundlesIn(content);
        library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        if (set is not (GameSet or StartupSet))
        {
            OpenBundles(GameSet);
            library.IsEvent = true;
        }

        Views =
        [
            .. OpenBundles(set)
                .SelectMany(bundle => bundle.AssetNames)
                .Where(name => name.EndsWith(TemplateEnding, StringComparison.Ordinal))
                .Select(name => name[AssetRoot.Length..^TemplateEnding.Length])
                .Order(StringComparer.Ordinal),
        ];
        LoadTexts();
    }

    /// <summary>The paths of the views, without those that an event only takes over from the game.</summary>
    public IReadOnlyList<string> Views { get; }

    /// <summary>
    /// Gives one preview for each set of bundles that the game loads together, each on a new stage: the game, each
    /// event, and the start-up.
    /// </summary>
    public static IEnumerable<ViewPreview> OfAllBundles(Player player, string content) =>
        BundleSets(content).Select(set => new ViewPreview(player.NewStage(), content, set));

    /// <summary>Shows the first view whose path ends with this name.</summary>
    public static SceneObject ShowNamed(Player player, string content, string name)
    {
        foreach (var preview in OfAllBundles(player, content))
        {
            if (
                preview.Views.FirstOrDefault(view => $"/{view}".EndsWith($"/{name}", StringComparison.OrdinalIgnoreCase))
                is not { } found
            )
                continue;

            return preview.Show(found);
        }

        throw new PlayFailedException($"There is no view {name}. A view's name is the end of its path, without \".xml\".");
    }

    /// <summary>Replaces the view that is shown.</summary>
    public SceneObject Show(string view)
    {
        shown?.Destroy();
        shown = new SceneObject("preview", stage.Get<Screen>().Canvas) { IsActiveSelf = false };
        (shown.Transform.AnchorMin, shown.Transform.AnchorMax, shown.Transform.SizeDelta) = (
            Vector2.Zero,
            Vector2.One,
            Vector2.Zero
        );
        var template = library.Find<ObjectTemplate>(AssetRoot + view) ?? throw new PlayFailedException($"{view} has errors.");

        // The view's own code needs a running game, so only its widgets, clips and skeletons may run.
        foreach (var code in template.Make(shown).GetBelow<IView>(includeInactive: true).OfType<Component>())
            code.Enabled = false;
        shown.IsActiveSelf = true;
        return shown;
    }

    private static string BundlesIn(string content) => Path.Combine(content, BuildConfig.BUNDLE_FOLDER, BuildConfig.PLATFORM);

    private static IEnumerable<string> BundleSets(string content) =>
        Directory
            .EnumerateDirectories(Path.Combine(BundlesIn(content), "Remote"))
            .Select(folder => $"Remote/{Path.GetFileName(folder)}")
            .OrderBy(set => set != GameSet)
            .Append(StartupSet);

    private List<AssetBundle> OpenBundles(string set) =>
        [
            .. Directory
                .EnumerateFiles(Path.Combine(bundlesFolder, set))
                .Where(file => Path.GetFileName(file) != set) // the manifest has its folder's name
                .Select(file => library.Open(File.ReadAllBytes(file), Path.GetFileName(file))),
        ];

    private void LoadTexts()
    {
        var languages = new LocalizationRuntime(library.Find<LocalizationMetaData>("LocalizationMetaData")!);
        languages.SetLibrary(library.Find<LocalizationLibrary>("English")!);
        LocalizationManager.Initialize(languages);
        library.Texts = languages.GetLocalized;
    }
}
