/*
 * Draws one tab header as selected or deselected, and can switch it off. Show sets height, colour
 * and fade, while Deactivate only disables the button and hides label and icon, so the fade
 * appears at the next Show.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A tab above a leaderboard's list. The list hides its lower half, so the open one seems to rise.</summary>
public sealed class LeaderboardTabView : Component
{
    private const float SelectedHeight = 155;
    private const float DeselectedHeight = 120;
    private const float DeactivatedAlpha = 0.25f;

    [Authored]
    private Sprite headerBG = null!;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    [Authored]
    public Sprite headerIcon { get; private set; } = null!;

    [Authored]
    public Label headerLabel { get; private set; } = null!;

    /// <summary>
    /// The button's state is read here, so a tab that is to look faded must be deactivated before
    /// this call.
    /// </summary>
    public void Show(bool isSelected, Colour colour)
    {
        headerBG.Transform.Size = headerBG.Transform.Size with { Y = isSelected ? SelectedHeight : DeselectedHeight };
        headerBG.Colour = colour;
        if (!button.isEnabled)
            headerBG.Alpha = DeactivatedAlpha;
    }

    public void Deactivate()
    {
        button.Disable();
        headerLabel.Object.IsActiveSelf = headerIcon.Object.IsActiveSelf = false;
    }
}
