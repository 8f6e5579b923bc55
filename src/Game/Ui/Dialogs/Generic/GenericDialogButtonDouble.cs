/*
 * Sets up a pair of buttons in Init, which gives each its label and colour and passes its clicks
 * on to onPressLeft or onPressRight. The section's owner subscribes to these events, and Cleanup
 * drops the subscribers.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Two buttons side by side.</summary>
public sealed class GenericDialogButtonDouble : GenericDialogSectionBase
{
    [Authored]
    private TzoButton buttonLeft = null!;

    [Authored]
    private TzoButton buttonRight = null!;

    [Authored]
    private Label buttonLeftLabel = null!;

    [Authored]
    private Label buttonRightLabel = null!;

    public event Action? onPressLeft;

    public event Action? onPressRight;

    public void Init(
        GenericDialogButtonBaseData data,
        string labelLeft,
        string labelRight,
        GenericButtonColor colorLeft,
        GenericButtonColor colorRight
    )
    {
        (buttonLeftLabel.Text, buttonRightLabel.Text) = (labelLeft, labelRight);
        // Throws for a colour other than green, red or yellow, before any click is connected.
        buttonLeft.animatorController = GenericDialogButtonBase.GetButtonAnimator(data, colorLeft);
        buttonRight.animatorController = GenericDialogButtonBase.GetButtonAnimator(data, colorRight);
        // The event is read at the click, so a handler added after Init still runs.
        lifetime.Follow(buttonLeft, nameof(buttonLeft.onClick), () => onPressLeft?.Invoke());
        lifetime.Follow(buttonRight, nameof(buttonRight.onClick), () => onPressRight?.Invoke());
    }

    public override void Cleanup() => (onPressLeft, onPressRight) = (null, null);
}

[Authored]
public sealed class GenericDialogButtonDoubleData : GenericDialogButtonBaseData;
