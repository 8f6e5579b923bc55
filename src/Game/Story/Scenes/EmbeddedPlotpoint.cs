using Tessaro.Engine;
using Tessaro.Services.AudioController;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>A story of whole pictures that needs no content file, and so can be told before any has arrived.</summary>
public sealed class EmbeddedPlotpoint : Component
{
    /// <summary>It is reported as the game's first scene, for which it stands in.</summary>
    private const string ReportedName = "Episode1Seq001";

    [Authored]
    private Sprite renderer = null!;

    [Authored]
    private TzoButton advanceButton = null!;

    [Authored("frame")]
    private EmbeddedFrame[] frameData = [];

    private IAudioController audioController = null!;
    private Action? onComplete;
    private int currentFrame;
    private double frameTime;

    public void Init(IAudioController audioController, Action? onComplete)
    {
        (this.audioController, this.onComplete, frameTime) = (audioController, onComplete, Clock.UnscaledNow);
        advanceButton.onClick += HandlePress;
        if (frameData.Length == 0)
            Log.Warning($"{nameof(EmbeddedPlotpoint)} {Object.Name} has 0 frames. Completing immediately...");

        ShowFrame(0);
    }

    public void HandlePress() => ShowFrame(currentFrame + 1);

    /// <summary>Reports the end once, however often the last slide is clicked.</summary>
    public void Complete()
    {
        var report = onComplete;
        onComplete = null;
        report?.Invoke();
    }

    private void ShowFrame(int index)
    {
        currentFrame = index;
        if (index >= frameData.Length)
        {
            Complete();
            return;
        }

        var frame = frameData[index];
        renderer.Picture = frame.sprite;
        if (frame.hasMusic)
        {
            audioController.StopBackgroundMusic();
            audioController.PlayBackgroundMusic(frame.musicClip, 1);
        }

        if (frame.hasSfx)
            audioController.PlaySFXSound(frame.sfxClip, 1);

        Trackwell.Instance.SendEvent(
            new DialogEvent(ReportedName, 1, index + 1, frameData.Length, (int)(Clock.UnscaledNow - frameTime))
        );
        frameTime = Clock.UnscaledNow;
    }
}

/// <summary>One slide of an <see cref="EmbeddedPlotpoint"/>.</summary>
[Authored]
public struct EmbeddedFrame
{
    public Picture? sprite;
    public SoundClip? sfxClip;
    public SoundClip? musicClip;

    public readonly bool hasSfx => sfxClip is not null;

    public readonly bool hasMusic => musicClip is not null;
}
