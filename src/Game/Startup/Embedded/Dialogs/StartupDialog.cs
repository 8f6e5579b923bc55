using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A dialog that can be shown before there is a dialog manager or a sound database. It brings its own shade, in front of
/// which its box grows, and its own click.
/// </summary>
public abstract class StartupDialog : PopupView, IDialog
{
    [Authored]
    private Transform box = null!;

    [Authored]
    protected Label titleLabel = null!;

    [Authored]
    private Sprite titleBg = null!;

    [Authored]
    private float panelPadding = 64;

    [Authored]
    private SoundClip? pressSound;

    protected override Transform GrowingPart => box;

    /// <summary>Comes in without a dialog manager. As with one, it takes no clicks before it stands.</summary>
    public void Appear()
    {
        Run(Grow());

        IEnumerator Grow()
        {
            var blocker = new SceneObject("blocker", Object).Add<TapArea>();
            (blocker.Transform.Size, blocker.Layer) = (Transform.Size, int.MaxValue);
            yield return TransitionIn();
            blocker.Object.Destroy();
        }
    }

    /// <summary>The ribbon becomes as long as the title needs.</summary>
    protected void ShowTitle(string title)
    {
        titleLabel.Text = title;
        titleBg.FitTo(titleLabel, panelPadding);
    }

    protected void OnPress(TzoButton button, Action pressed) =>
        button.onClick += () =>
        {
            PlayPressSound();
            pressed();
        };

    /// <summary>The button takes no second click, and its label gives way to a spinner.</summary>
    protected static void ShowWaiting(TzoButton button, Label label, SceneObject spinner)
    {
        button.Disable();
        label.Object.IsActiveSelf = false;
        spinner.IsActiveSelf = true;
    }

    private void PlayPressSound()
    {
        if (pressSound is not null && VantorPlayerPrefs.GetSFXState() == AudioState.On)
            Stage.Get<SoundPlayer>().PlayOneShot(pressSound, 1);
    }
}
