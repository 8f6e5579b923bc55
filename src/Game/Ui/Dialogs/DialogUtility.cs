/*
 * Animates dialogs by scale or by alpha in coroutines, which do nothing until the caller runs
 * them. The scale methods write the exact end value after their loop, so a duration of 0 jumps
 * straight to it. The public alpha methods differ in the targets they accept and all hand over to
 * Fade, which advances by Clock.Delta instead of the unscaled delta.
 */
using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Transitions for dialogs. Scaling uses unscaled time, so it also works while the game is paused.</summary>
public static class DialogUtility
{
    /// <summary>Used instead of scale 0, at which the children's world positions can't be converted back.</summary>
    public const float MIN_SCALE = 0.0001f;

    public static readonly Vector3 MIN_SCALE_VEC = new(MIN_SCALE);

    public static IEnumerator TransitionScaleUp(Transform transform, float duration, float fullScale = 1)
    {
        // Progress is in seconds and starts just above 0, so that the first scale isn't 0. After
        // 0.2 of 0.5 seconds, a fullScale of 1 gives 0.4.
        for (var progress = MIN_SCALE; progress < duration; )
        {
            transform.LocalScale = new Vector3(fullScale * progress / duration);
            progress += transform.Object.Stage.Clock.UnscaledDelta;
            if (progress < duration)
                yield return null;
        }

        transform.LocalScale = new Vector3(fullScale);
    }

    /// <summary>Starts at the current scale, so a dialog that is closed while it opens doesn't jump to full size first.</summary>
    public static IEnumerator TransitionScaleDown(Transform transform, float duration)
    {
        // Turns the current scale into time already spent: at scale 0.75 and duration 0.4,
        // progress starts at 0.1 and the first scale written is 0.75 again. A scale above 1 counts
        // as 1.
        for (var progress = duration * (1 - Math.Clamp(transform.LocalScale.X, 0, 1)); progress < duration; )
        {
            transform.LocalScale = new Vector3(1 - progress / duration);
            progress += transform.Object.Stage.Clock.UnscaledDelta;
            if (progress < duration)
                yield return null;
        }

        transform.LocalScale = MIN_SCALE_VEC;
    }

    public static IEnumerator TransitionAlpha(
        float startAlpha,
        float endAlpha,
        float time,
        Action? onTransitionComplete = null,
        params Sprite[] targetObjects
    ) => Fade(startAlpha, endAlpha, time, targetObjects, onTransitionComplete);

    public static IEnumerator TransitionAlpha(
        float startAlpha,
        float endAlpha,
        float time,
        Sprite[] spriteRenders,
        Label[] textMeshes,
        Action? onTransitionComplete = null
    ) => Fade(startAlpha, endAlpha, time, [.. spriteRenders, .. textMeshes], onTransitionComplete);

    public static IEnumerator TransitAlphaText(
        float startAlpha,
        float endAlpha,
        float time,
        Action? onTransitionComplete = null,
        params Label[] textMeshes
    ) => Fade(startAlpha, endAlpha, time, textMeshes, onTransitionComplete);

    private static IEnumerator Fade(
        float startAlpha,
        float endAlpha,
        float time,
        IReadOnlyList<Graphic> targets,
        Action? onTransitionComplete
    )
    {
        for (var share = 0f; share < 1; )
        {
            // Capped at 1, so the last pass lands on endAlpha. A time of 0 or less gets there in
            // the first pass.
            share = time > 0 ? Math.Min(1, share + Stage.Current.Clock.Delta / time) : 1;
            foreach (var target in targets)
                target.Alpha = startAlpha + (endAlpha - startAlpha) * share;
            // Waits after the last step too, so onTransitionComplete runs after this wait and not
            // in the pass that writes endAlpha.
            yield return new EndOfFrame();
        }

        onTransitionComplete?.Invoke();
    }
}
