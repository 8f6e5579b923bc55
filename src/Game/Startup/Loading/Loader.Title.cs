using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>What the player sees of the start: terms, title, the questions about downloads, and the cover of a reset.</summary>
public sealed partial class Loader
{
    private const float SecondsUntilPreloader = 1;
    private const float LongestWaitForPictures = 3;

    /// <summary>Null in a game without screens.</summary>
    private EmbeddedAssetsLoader? embedded;

    /// <summary>Made once the game has been entered or reset, and kept for the rest of the run.</summary>
    private SceneObject? skinnedPreloader;
    private SequenceHandle? skinnedPreloaderRoutine;

    /// <summary>Kept for the rest of the run, too. Null when the bundle is damaged.</summary>
    private WindowSides? sides;

    private PictureDecoder Pictures => Stage.Get<PictureDecoder>();

    /// <summary>Tells the player to get a newer version, and then starts again.</summary>
    public void ForceUserToUpdate() => embedded!.LoadEmbeddedUpdateRequiredDialog(HardReset);

    public void ShowSkinnedPreloader() => skinnedPreloader?.IsActiveSelf = true;

    /// <summary>For a caller whose last frame should still be seen: the cover comes in the next one.</summary>
    public void ShowSkinnedPreloaderNextFrame() => skinnedPreloaderRoutine ??= Run(ShowPreloaderNextFrame());

    public void HideSkinnedPreloader()
    {
        if (IsHardResetting)
            return; // the title comes next

        skinnedPreloaderRoutine?.Stop();
        skinnedPreloaderRoutine = null;
        skinnedPreloader?.IsActiveSelf = false;
    }

    private IEnumerator ShowPreloaderNextFrame()
    {
        yield return null;
        ShowSkinnedPreloader();
        skinnedPreloaderRoutine = null;
    }

    private void LoadEmbeddedTitleScreen(Action next)
    {
        var screens = embedded ??= Object.Add<EmbeddedAssetsLoader>();
        screens.Load(Stage.Get<Screen>().Canvas, container, HardReset);
        sides ??= screens.MakeSides();
        sides?.Show(isAtFair: VantorLoadUtility.IsLoadingAnEvent);
        lifetime.OnEnd(() =>
        {
            Pictures.IsInBackground = false;
            screens.CleanupAudioController();
            screens.CloseTitleScreen();
            screens.UnloadEmbeddedAssetBundle(unloadAllLoadedObjects: true);
        });

        if (TOSConsentHelper.HasAcceptedTOS())
            ShowTitle();
        else
            screens.LoadPrivacyDialog(Agree, problem => throw new InvalidDataException($"Something went wrong. {problem}"));

        void Agree()
        {
            TOSConsentHelper.ConsentToPolicyVersion(-1);
            ShowTitle();
        }

        void ShowTitle() => screens.LoadTitleScreen(VantorLoadUtility.GetLoadScreenType(), next);
    }

    /// <summary>Goes on in the next frame. It stands around a step that takes long.</summary>
    private void LetTitleMove(Action next)
    {
        lifetime.Run(Wait());

        IEnumerator Wait()
        {
            yield return null;
            next();
        }
    }

    private void ShowProgress(float? progress, string? label)
    {
        if (!string.IsNullOrEmpty(label))
            embedded?.SetLoadingBarText(label);
        if (progress is { } amount)
            embedded?.SetLoadingBarAmount(amount);
    }

    private void AskForDownload(long bytes, Action onAgreed)
    {
        var size = AssetBundleUtilities.FormatBytes(bytes, inMB: true);
        Trackwell.Instance.SendEvent(new VantorDownloadPromptEvent(Settings.dataVersion, size));
        embedded!.LoadEmbeddedDownloadDialog(bytes, onAgreed);
    }

    private void FetchRemoteConfiguration(Action next) => RemoteConfiguration.Start(Backend, embedded!, next);

    /// <summary>The dialog finds its title by the error's code. An error without a code can bring a title of its own.</summary>
    private void ShowEmbeddedError(string message, bool isFatal, BackendResponseError error, string title) =>
        embedded!.LoadEmbeddedErrorDialog(message, isFatal, error, title, dialog =>
        {
            if (error == BackendResponseError.None && title.Length > 0 && title != unhandledErrorTitle)
                dialog?.InitDisplay(title, message);
        });

    /// <summary>A harmless error lets the start go on when it is closed; a fatal one ends in a reset, which stops the wait.</summary>
    private void WaitForErrorDialog(Action next)
    {
        SetLoadingBar(PROGRESS_ENTERING_GAME);
        lifetime.Run(Wait());

        IEnumerator Wait()
        {
            while (embedded!.isLoadingOrShowingErrorDialog)
                yield return null;

            embedded.UnloadEmbeddedAssetBundle(unloadAllLoadedObjects: true);
            next();
        }
    }

    /// <summary>The game stands behind the title, and in a window its pictures are still on their way.</summary>
    private IEnumerator CloseTitleWhenDrawn()
    {
        if (Pictures.IsOn)
        {
            var giveUp = Clock.UnscaledNow + LongestWaitForPictures;
            do yield return null;
            while (Pictures.IsBusy && Clock.UnscaledNow < giveUp);
        }

        Pictures.IsInBackground = false;
        CloseTitleScreen();
    }

    private void CloseTitleScreen()
    {
        embedded?.CloseTitleScreen();
        debugView?.Close();
        lifetime.After(SecondsUntilPreloader, MakePreloader);
    }

    private void MakePreloader() => skinnedPreloader ??= embedded?.MakePreloader();
}
