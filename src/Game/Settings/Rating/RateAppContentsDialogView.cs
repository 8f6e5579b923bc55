/*
 * Fills the two prompt lines and the button caption from authored data, and passes presses of the
 * two buttons to callbacks that the dialog supplies.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The question and the two answers of the <see cref="RateAppDialog"/>.</summary>
public sealed class RateAppContentsDialogView : GenericDialogSectionBase
{
    [Authored]
    private Label promptLine1 = null!;

    [Authored]
    private Label promptLine2 = null!;

    [Authored]
    private TzoButton notNowButton = null!;

    [Authored]
    private TzoButton rateNowButton = null!;

    [Authored]
    private Label buttonLabel = null!;

    public void Init(Action onRateNowPressed, Action onClosePressed, RateAppContentsViewData data)
    {
        promptLine1.Text = data.promptTextLine1LocId;
        promptLine2.Text = data.promptTextLine2LocId;
        buttonLabel.Text = data.buttonLabelLocId;
        // Adds to the handlers already there, so a second Init would make one press run the
        // callback twice.
        rateNowButton.onClick += onRateNowPressed;
        notNowButton.onClick += onClosePressed;
    }
}
