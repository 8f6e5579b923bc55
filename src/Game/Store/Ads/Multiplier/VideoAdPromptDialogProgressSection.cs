/*
 * Shows the remaining time as a running countdown with a bar beside it. The texts are chosen once
 * in Init, while time and bar keep following the multiplier.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The time left, as a share of the most that can be saved up.</summary>
public sealed class VideoAdPromptDialogProgressSection : GenericDialogSectionBase
{
    [Authored]
    private Label progressText = null!;

    [Authored]
    private ProgressBar progressBar = null!;

    [Authored]
    private Label profitsDoubledText = null!;

    [Authored]
    private Label watchAnotherVideoText = null!;

    public void Init(
        VideoAdPromptDialogData dialogData,
        VideoAdMultiplier videoAdMultiplier,
        bool isVideoAdReady,
        bool tooCloseToMaxTime
    )
    {
        profitsDoubledText.Text = dialogData.localizedProfitsDoubledFor;
        // A missing video outranks the reached limit, which outranks the invitation to watch
        // another.
        watchAnotherVideoText.Text =
            !isVideoAdReady ? dialogData.localizedNoAdAvailableText
            : tooCloseToMaxTime ? dialogData.localizedMaxMultiplierTimeReachedText
            : dialogData.localizedWatchAnotherVideoText;
        lifetime.CountDown(
            progressText,
            () => videoAdMultiplier.remainingVideoAdMultiplierDuration,
            () => ShowShare(videoAdMultiplier)
        );
    }

    /// <summary>
    /// The 1000f makes this a fraction instead of an integer division: 1800000 left of 7200 seconds
    /// gives 0.25, where whole numbers would give 0. It needs a maxDuration above zero.
    /// </summary>
    private void ShowShare(VideoAdMultiplier multiplier) =>
        progressBar.SetProgress(
            multiplier.remainingVideoAdMultiplierDuration / (multiplier.videoAdMultiplierData.maxDuration * 1000f)
        );
}
