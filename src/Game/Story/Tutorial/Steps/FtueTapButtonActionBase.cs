/*
 * RunOnElement gets the button and either clicks it in code or waits for the player. Listen lays a
 * cover over the plotpoint, with an opening at the button unless KeepsTap holds, and ties its
 * clean-up to the running lifetime. During the wait CanBeTapped is asked once a frame, and a
 * button out of reach for too long ends the sequence.
 */
using System.Collections;
using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for a tap on one button, and lets no other tap through meanwhile.</summary>
public abstract class FtueTapButtonActionBase : FtueTargetedActionBase
{
    /// <summary>A button that can't be tapped for so many seconds ends the lesson.</summary>
    private const float LongestOutOfReach = 5;

    [Authored]
    private TapMode tapMode;

    [Authored]
    private bool preventDragging = true;

    public enum TapMode
    {
        UserMustTap = 0,
        CodeExecutesTap = 1,
    }

    /// <summary>The tap only leads to the next step; the button doesn't get it.</summary>
    protected virtual bool KeepsTap => false;

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var button = targetElement.RequireButton("FtueTapButtonAction");
        sequence.DestroyPersistentInputBlocker();
        // KeepsTap wins over CodeExecutesTap: a step that withholds the tap from the button waits
        // for the player instead of clicking it.
        if (tapMode is TapMode.CodeExecutesTap && !KeepsTap)
        {
            button.InvokeClick();
            yield break;
        }

        var isTapped = false;
        Listen(button, () => isTapped = true);
        var outOfReach = 0f;
        while (!isTapped)
        {
            if (outOfReach > LongestOutOfReach)
            {
                Debug.LogWarning($"{GetType().Name} gives up, because {targetElement.Object.Name} can't be tapped.");
                sequence.EndSequence();
            }

            yield return null;
            // One reachable frame resets the count, while a covered game only pauses it. So 3
            // seconds out of reach, an error on top, and just over 2 seconds more end the lesson.
            if (CanBeTapped(button))
                outOfReach = 0;
            else if (!services.IsGameCovered()) // an error, say, goes away again
                outOfReach += WatchedSeconds;
        }
    }

    private void Listen(TzoButton button, Action onTap)
    {
        var cover = AddCover();
        if (KeepsTap)
        {
            // Without an opening the cover gets the click itself, so the position decides whether
            // it was meant for the button.
            cover.onClick += pointer =>
            {
                if (button.Transform.Contains(pointer.WorldPosition))
                    onTap();
            };
            return;
        }

        var (scene, preventedDrags) = (plotpoint.advanceButton, button.preventDragEvents);
        (cover.opening, scene.opening, button.preventDragEvents) = (button.Transform, button.Transform, preventDragging);
        // Puts back the value read above rather than false, so a button that prevented drags
        // before the step still does.
        running.OnEnd(() => (scene.opening, button.preventDragEvents) = (null, preventedDrags));
        running.Follow(button, nameof(button.onClick), onTap);
    }

    private CoverTapArea AddCover()
    {
        var cover = new SceneObject("tutorialCover", plotpoint.Object).Add<CoverTapArea>();
        (cover.Transform.AnchorMin, cover.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        cover.Layer = LayerOr(UsualLayer, TapBlocking.Layer);
        running.OnEnd(cover.Object.Destroy);
        return cover;
    }

    private bool CanBeTapped(TzoButton button)
    {
        if (!button.IsRunning || !button.isEnabled)
            return false;

        var (screen, middle) = (button.Stage.Get<Screen>(), button.Bounds.Centre);
        // The button's middle must be on the canvas, and a hit test there must find this very
        // button, so anything lying over it counts as out of reach. KeepsTap skips the hit test,
        // because the closed cover lies over the button.
        return screen.Canvas.Transform.Contains(middle)
            && (
                KeepsTap || button.Stage.Get<Input>().Hit(screen.Camera.ToScreen(middle))?.Object.GetAbove<TzoButton>() == button
            );
    }
}
