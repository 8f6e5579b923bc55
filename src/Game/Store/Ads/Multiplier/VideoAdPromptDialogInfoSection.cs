/*
 * Fills its labels once with the factor and the length of a single video, both taken from the
 * multiplier's data and not from the time left.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The factor and the time that one video gives.</summary>
public sealed class VideoAdPromptDialogInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label progressText = null!;

    [Authored]
    private Label multiplierText = null!;

    [Authored]
    private Label watchAVideoText = null!;

    public void Init(VideoAdPromptDialogData dialogData, VideoAdMultiplier videoAdMultiplier)
    {
        multiplierText.Text = videoAdMultiplier.factorText;
        // The data holds seconds and the formatter is given milliseconds: 7200 becomes 7200000.
        progressText.Text = TimeFormatter.TimeFormat(
            videoAdMultiplier.videoAdMultiplierData.duration * 1000,
            toMinExpression: true
        );
        watchAVideoText.Text = dialogData.localizedWatchAVideoText;
    }
}
