/*
 * Switches the television between on and off, passes its taps on as onPress, and shows the
 * multiplier's boost animation. Whether a video is available (SetTV) and whether the multiplier
 * runs (MultiplierActivated) are separate states, set independently.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The television in the currency bar. It is on while a video can be watched.</summary>
public sealed class AdButton : Component
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private SceneObject tvOn = null!;

    [Authored]
    private SceneObject tvOff = null!;

    [Authored]
    private SceneObject dancingFigure = null!;

    [Authored]
    private Animator boostAnimator = null!;

    /// <summary>
    /// Null until the first call, so that a first call with skip gets through even for false.
    /// </summary>
    private bool? shownAsActive;

    public event Action? onPress;

    public void Init(bool adAvailable)
    {
        button.onClick += () => onPress?.Invoke();
        SetTV(adAvailable);
    }

    public void SetTV(bool status)
    {
        tvOn.IsActiveSelf = dancingFigure.IsActiveSelf = status;
        tvOff.IsActiveSelf = !status;
    }

    /// <param name="skip">Shows the state without its animation.</param>
    public void MultiplierActivated(bool isActive, bool skip)
    {
        if (skip && isActive == shownAsActive)
            return;

        shownAsActive = isActive;
        boostAnimator.Object.IsActiveSelf = isActive;
        // Asked after the object has been switched on, since the animation is played only on a
        // running animator.
        if (isActive && boostAnimator.IsRunning)
            boostAnimator.Play(skip ? "Skip" : "MultiplierActivated");
    }
}
