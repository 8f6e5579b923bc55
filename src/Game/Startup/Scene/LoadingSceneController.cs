using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The first thing in the window. It fades in, covers the game's first steps for a second, and fades to black.</summary>
public sealed class LoadingSceneController : Component
{
    private const float LeastSeconds = 1;

    [Authored]
    private Sprite overlayImage = null!;

    [Authored]
    private float fadeDuration = 0.2f;

    private float totalTime;

    /// <param name="activateMain">Starts the game behind the scene, after the first fade.</param>
    /// <param name="isMainLoaded">Whether what the game needs first is there; null when it needs nothing.</param>
    public static void Show(Action activateMain, Func<bool>? isMainLoaded = null)
    {
        var stage = Stage.Current;
        stage.Get<PictureDecoder>().IsInBackground = true; // the scene comes out of the black anyway
        var scene = stage
            .Get<EmbeddedBundle>()
            .Borrow(new EmbeddedAssetsConfig(), bundle =>
                bundle.Make("LoadingScene", stage.Get<Screen>().Canvas, StartupDepth.LoadingScene)
            )
            ?.Get<LoadingSceneController>();

        // Without its picture the scene has nothing to fade, and the start itself will meet the damaged bundle.
        if (scene is null)
            stage.Root.GetOrAdd<LoadingSceneController>().Run(LoadMainScene(activateMain, isMainLoaded));
        else
            scene.Run(scene.StartLoadingSequence(activateMain, isMainLoaded));
    }

    protected override void OnUpdate() => totalTime += Clock.UnscaledDelta;

    private static IEnumerator LoadMainScene(Action activateMain, Func<bool>? isMainLoaded)
    {
        while (isMainLoaded?.Invoke() == false)
            yield return null;

        Stage.Current.Post(activateMain); // if it throws, the scene must still leave, or it would hide the error dialog
    }

    private IEnumerator StartLoadingSequence(Action activateMain, Func<bool>? isMainLoaded)
    {
        yield return FadeImage(fadeAway: true);
        yield return LoadMainScene(activateMain, isMainLoaded);
        yield return WaitForMainSceneBeReady(LeastSeconds);
        yield return FadeImage(fadeAway: false);
        UnloadLoadingScene();
    }

    private Until WaitForMainSceneBeReady(float length) => new(() => totalTime >= length);

    private void UnloadLoadingScene() => Object.Destroy();

    private IEnumerator FadeImage(bool fadeAway)
    {
        overlayImage.Alpha = fadeAway ? 1 : 0;
        return DialogUtility.TransitionAlpha(overlayImage.Alpha, 1 - overlayImage.Alpha, fadeDuration, null, overlayImage);
    }
}
