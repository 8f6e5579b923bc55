/*
 * Shows a bonus's icon and its growth at a breakpoint, then reports the end of the animation. Init
 * fills in the picture and text and listens to the animator, and onComplete fires when the
 * animator enters the "Done" state.
 */
using System.Globalization;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows how much a breakpoint has just improved a scheme.</summary>
public sealed class SchemeBreakpointEffectView : ViewTemplate
{
    /// <summary>
    /// Must match the name of the animator's last state, or onComplete is never raised.
    /// </summary>
    private const string DoneState = "Done";

    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Label multiplierLabel = null!;

    [Authored]
    private Animator anim = null!;

    public event Action? onComplete;

    public void Init(ModifierData modifierData, int currentBreakpointLevel, ViewDataManager viewDataManager)
    {
        Transform.LocalPosition = Vector3.Zero;
        var category = viewDataManager.OfBonus(modifierData.modifierCategory);
        modifierCategoryIcon.Picture = category.breakpointPresentationIcon;
        // Compares the level just reached with the one before it, for example level 3 with level
        // 2.
        multiplierLabel.Text = GetMultiplierText(
            modifierData.modifierType,
            modifierData.GetAmount(currentBreakpointLevel),
            modifierData.GetAmount(currentBreakpointLevel - 1)
        );
        anim.StateEntered += HandleState;
    }

    /// <summary>The new value as a multiple of the old one. If the old value was 0, the new value itself.</summary>
    public static string GetMultiplierText(ModifierType modifierType, double newValue, double prevValue)
    {
        // From 2 to 3 the ratio is 1.5, shown as "x1.5" for a multiplicative bonus. From 0 to 2 a
        // division would give infinity, so 2 is shown.
        var ratio = prevValue == 0 ? newValue : newValue / prevValue;
        var text = ratio.ToString("0.##", CultureInfo.InvariantCulture);
        return modifierType switch
        {
            ModifierType.Additive => $"+{text}",
            ModifierType.Multiplicative => $"x{text}",
            _ => text,
        };
    }

    public override void Cleanup() => anim.StateEntered -= HandleState;

    private void HandleState(string state)
    {
        if (state == DoneState)
            onComplete?.Invoke();
    }
}
