using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// Shows what a player sees before the game has its bundles and its dialog manager: terms, title screen, and the dialogs
/// about downloads and errors. All of it comes from the bundle that is shipped with the program, which is loaded on demand.
/// </summary>
public sealed partial class EmbeddedAssetsLoader : Component
{
    private const float MusicFadeInSeconds = 10;
    private const float MusicFadeOutSeconds = 1;
    private const float UnloadDelay = 0.1f;

    private SceneObject? mainCanvas;
    private DependencyContainer dependencyContainer = null!;
    private Action? onHardReset;
    private Action? onLoadComplete;
    private EmbeddedTitleScreen? titleScreen;

    public EmbeddedAssetsConfig embeddedAssetsConfig { get; set; } = new();

    public string embeddedBundleName => embeddedAssetsConfig.bundleName;

    public bool isEmbeddedAssetsLoaded { get; private set; }

    public bool IsShowingTitle => titleScreen is not null;

    /// <summary>Made for the title tune; the game goes on with the same one. Null before the title screen.</summary>
    public IAudioController? audioController { get; private set; }

    private EmbeddedBundle Bundle => Stage.Get<EmbeddedBundle>();

    /// <summary>Comes first at every start.</summary>
    public void Load(SceneObject mainCanvas, DependencyContainer dependencyContainer, Action? onHardReset) =>
        (this.mainCanvas, this.dependencyContainer, this.onHardReset) = (mainCanvas, dependencyContainer, onHardReset);

    /// <param name="onLoadComplete">Also called when the screen can't be shown: the game then starts without it.</param>
    public void LoadTitleScreen(LoadScreenType screenType, Action? onLoadComplete)
    {
        Log.Info($"Initializing Title Screen of type: {screenType}");
        this.onLoadComplete = onLoadComplete;
        if (mainCanvas is null)
            throw new InvalidOperationException("Attempting to load title screen without calling Load() first!");

        var template = TitleTemplate(screenType);
        WithBundle(() => ShowTitleScreen(template), GoOnWithoutTitle, FireLoadComplete);
    }

    public void SetLoadingBarAmount(float amount) => titleScreen?.SetLoadingBarAmount(amount);

    public void SetLoadingBarText(string text) => titleScreen?.SetLoadingBarText(text);

    public void CloseTitleScreen()
    {
        if (titleScreen is null)
            return;

        if (audioController is VantorAudioController music)
        {
            Log.Info("#Intro# Fade out Called");
            music.FadeOutAndStopStartupAudio(MusicFadeOutSeconds);
        }

        Remove(ref titleScreen);
    }

    public void FireLoadComplete() => onLoadComplete?.Invoke();

    public void CleanupAudioController()
    {
        audioController?.Cleanup();
        audioController = null;
    }

    /// <summary>Makes the screen that covers the game while it restarts, inactive. Null when the bundle is damaged.</summary>
    public SceneObject? MakePreloader()
    {
        var preloader = Borrow(bundle =>
            bundle.Make(embeddedAssetsConfig.preloaderPrefabName, mainCanvas!, StartupDepth.Preloader)
        );
        preloader?.IsActiveSelf = false;
        return preloader;
    }

    /// <summary>Null when the bundle is damaged.</summary>
    public WindowSides? MakeSides() =>
        Borrow(bundle => bundle.Make(nameof(WindowSides), mainCanvas!, StartupDepth.Preloader))?.Get<WindowSides>();

    /// <summary>Takes one thing out of the bundle, at once and whether or not it is loaded. Null when it is damaged.</summary>
    public T? Borrow<T>(Func<EmbeddedBundle, T> take)
        where T : class => Bundle.Borrow(embeddedAssetsConfig, take);

    /// <param name="unloadAllLoadedObjects">
    /// Whether the dialogs go, too, and those that were asked for never come. The title screen stays until it is closed.
    /// </param>
    public void UnloadEmbeddedAssetBundle(bool unloadAllLoadedObjects)
    {
        if (unloadAllLoadedObjects)
        {
            StopAll();
            RemoveDialogs();
        }

        if (!isEmbeddedAssetsLoaded)
            return;

        isEmbeddedAssetsLoaded = false;
        Bundle.Release();
    }

    private static void Remove<T>(ref T? screen)
        where T : Component
    {
        screen?.Object.Destroy();
        screen = null;
    }

    private string TitleTemplate(LoadScreenType screenType) =>
        screenType switch
        {
            LoadScreenType.MainGame => embeddedAssetsConfig.titleScreenPrefabName,
            LoadScreenType.Event => embeddedAssetsConfig.eventLoadingScreenName,
            _ => throw new ArgumentException(
                $"EmbeddedAssetsLoader does not know how to retrieve the prefab for LoadScreenType: {screenType}"
            ),
        };

    private void ShowTitleScreen(string template)
    {
        if (audioController is null)
            StartMusic();

        titleScreen ??= Make<EmbeddedTitleScreen>(template, StartupDepth.Title);
        titleScreen.Init();
        Remove(ref privacyPolicyDialog);

        Log.Info("Initializing Embedded Localization...");
        LocalizationManager.Initialize(Bundle.Texts);
        titleScreen.InitTips();
        Run(UnloadEmbeddedAssetsAfterDelay(UnloadDelay, unloadAllLoadedObjects: false));
    }

    private void GoOnWithoutTitle(string message)
    {
        Log.Error($"Loading Title Screen Failed. \n Exception thrown with message : {message}");
        Remove(ref privacyPolicyDialog);
        TakeAudioController();
        FireLoadComplete();
    }

    private void TakeAudioController()
    {
        if (audioController is not null)
            return;

        audioController = dependencyContainer.Resolve<IAudioController>();
        audioController.Init();
    }

    private void StartMusic()
    {
        TakeAudioController();
        (audioController as VantorAudioController)?.Load(
            Bundle.Find<SoundClip>(embeddedAssetsConfig.startupAudioClipName),
            music => music.FadeInAndPlayStartUpAudio(MusicFadeInSeconds, null)
        );
    }

    private T Make<T>(string template, StartupDepth depth)
        where T : Component
    {
        var made = Bundle.Make(template, mainCanvas!, depth);
        Stage.Get<PictureDecoder>().DecodeAhead(made); // or its first frame would lack the background
        return made.Get<T>()!;
    }

    /// <summary>Shows something at once if the bundle is loaded, else in the next frame.</summary>
    /// <param name="onError">
    /// Called with the reason if the bundle, or an asset that <paramref name="show"/> needs, can't be read.
    /// </param>
    private void WithBundle(Action show, Action<string> onError, Action? onShown = null)
    {
        if (isEmbeddedAssetsLoaded)
            Show();
        else
            Run(ShowNextFrame());

        IEnumerator ShowNextFrame()
        {
            yield return null;
            Show();
        }

        void Show()
        {
            try
            {
                if (!isEmbeddedAssetsLoaded)
                    Bundle.Acquire(embeddedAssetsConfig);
                isEmbeddedAssetsLoaded = true;
                show();
            }
            catch (InvalidDataException problem)
            {
                onError(problem.Message);
                return;
            }

            onShown?.Invoke();
        }
    }

    private IEnumerator UnloadEmbeddedAssetsAfterDelay(float delay, bool unloadAllLoadedObjects)
    {
        yield return new Seconds(delay);
        UnloadEmbeddedAssetBundle(unloadAllLoadedObjects);
    }
}
