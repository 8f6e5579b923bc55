using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>The season's last picture, with the button that leads to the next one.</summary>
public sealed class DumpsterFireEndScreen : ViewTemplate
{
    [Authored]
    private Sprite mask = null!;

    [Authored]
    private Sprite topSprite = null!;

    [Authored]
    private Sprite bottomSprite = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private TzoButton advanceButton = null!;

    /// <summary>Like the mask, but above the picture.</summary>
    [Authored]
    private Sprite curtain = null!;

    private IAudioController audioController = null!;
    private float fadeOutDuration;

    public event Action? onAdvanceToNextEpisode;

    public void Init(float fadeOutDuration, string title, IAudioController audioController)
    {
        (this.fadeOutDuration, this.audioController) = (fadeOutDuration, audioController);
        titleLabel.Text = title;
        mask.Alpha = topSprite.Alpha = bottomSprite.Alpha = titleLabel.Alpha = curtain.Alpha = 0;
        advanceButton.Object.IsActiveSelf = false;
        advanceButton.onClick += Advance;
    }

    public IEnumerator FadeInMask(float duration) => DialogUtility.TransitionAlpha(0, 1, duration, null, mask);

    public IEnumerator FadeInEnding(float duration)
    {
        yield return DialogUtility.TransitionAlpha(0, 1, duration, [topSprite, bottomSprite], [titleLabel]);
        advanceButton.Object.IsActiveSelf = true;
    }

    /// <summary>Works once, and only while the button is up.</summary>
    public void Advance()
    {
        if (!advanceButton.Object.IsActiveSelf)
            return;

        advanceButton.Object.IsActiveSelf = false;
        audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        lifetime.Run(Close());
    }

    private IEnumerator Close()
    {
        yield return DialogUtility.TransitionAlpha(0, 1, fadeOutDuration, null, curtain);
        onAdvanceToNextEpisode?.Invoke();
    }
}
