using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// The bundle that comes with the program. It has a library of its own, so that the game never takes an asset from it in
/// place of a newer, downloaded one.
/// </summary>
/// <remarks>
/// A screen reads its pictures again when the window changes shape. So the file stays open as long as anybody uses it,
/// and each screen made from it counts as a user.
/// </remarks>
public sealed class EmbeddedBundle : IDisposable
{
    public const string LOCAL_ASSETS_FOLDER = "Local";

    private AssetLibrary? library;
    private LocalizationRuntime? texts;
    private int users;

    public bool IsOpen => library is not null;

    /// <summary>The bundle's texts, in the language that the player has chosen.</summary>
    public LocalizationRuntime Texts => texts ?? throw Closed();

    /// <summary>Opens the bundle unless it is open. Each call that succeeds needs one <see cref="Release"/>.</summary>
    /// <exception cref="InvalidDataException">The bundle is missing or damaged.</exception>
    public void Acquire(EmbeddedAssetsConfig? config)
    {
        if (config is null)
            throw new InvalidDataException("Invalid embeddedAssetsConfig: config is null");
        if (string.IsNullOrEmpty(config.bundleName))
            throw new InvalidDataException("Invalid embeddedAssetsConfig: config bundle name is invalid");

        if (!IsOpen)
            Open(config);
        else
            SetLanguage(); // the cover of a restart keeps the bundle open, and the player may have chosen another one
        users++;
    }

    public void Release()
    {
        if (--users == 0)
            Dispose();
    }

    /// <summary>Opens the bundle just to take one thing out of it. Null, and an error in the log, when it is damaged.</summary>
    public T? Borrow<T>(EmbeddedAssetsConfig config, Func<EmbeddedBundle, T> take)
        where T : class
    {
        var isAcquired = false;
        try
        {
            Acquire(config);
            isAcquired = true;
            return take(this);
        }
        catch (InvalidDataException problem)
        {
            Log.Error(problem.Message);
            return null;
        }
        finally
        {
            if (isAcquired)
                Release();
        }
    }

    public T? Find<T>(string name)
        where T : class => (library ?? throw Closed()).Find<T>(name);

    /// <exception cref="InvalidDataException">The bundle has no such asset.</exception>
    public T Get<T>(string name)
        where T : class =>
        Find<T>(name) ?? throw new InvalidDataException($"#EmbeddedAssets# Embedded AssetBundle failed to LoadAsset: {name}");

    /// <summary>Makes a screen that is drawn as one piece, since there is no layer manager yet to sort its parts.</summary>
    public SceneObject Make(string name, SceneObject parent, StartupDepth depth)
    {
        var screen = Get<ObjectTemplate>(name).Make(parent);
        depth.ApplyTo(screen.GetOrAdd<Canvas>());
        users++;
        screen.Add(new User(this));
        return screen;
    }

    public void Dispose()
    {
        library?.Dispose();
        (library, texts) = (null, null);
    }

    private static InvalidOperationException Closed() => new("The embedded bundle isn't open.");

    private void Open(EmbeddedAssetsConfig config)
    {
        var bundles = Path.Combine(Stage.Current.Get<DataFolders>().Package, "content", BuildConfig.BUNDLE_FOLDER);
        var file = Path.Combine(bundles, BuildConfig.PLATFORM, LOCAL_ASSETS_FOLDER, config.bundleName);
        try
        {
            library = new AssetLibrary();
            GameAssets.Register(library);
            library.Open(file).Name = config.bundleName;
            texts = new LocalizationRuntime(Get<LocalizationMetaData>(config.localizationMetaDataName));
            SetLanguage();
            library.Texts = texts.GetLocalized;
        }
        catch (Exception problem) when (problem is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Dispose();
            throw new InvalidDataException(
                $"Was unable to load the embedded assets bundle at path: {file}. Error Message : {problem.Message}",
                problem
            );
        }

        // The terms and an early error come before the title screen, which sets the language.
        if (!LocalizationManager.isInitialized)
            LocalizationManager.Initialize(texts);
    }

    private void SetLanguage() =>
        texts!.SetLibrary(Get<LocalizationLibrary>(LocalizationManager.GetChosenLibrary(texts.metaData)));

    private sealed class User(EmbeddedBundle bundle) : Component
    {
        protected override void OnDestroyed() => bundle.Release();
    }
}
