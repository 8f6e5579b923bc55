/*
 * Sets up one button with a label, a colour and optional padding. Its clicks go to HandlePress in
 * the base class, which raises onPress for the section's owner.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One button in the middle.</summary>
public class GenericDialogButtonSingle : GenericDialogButtonBase
{
    [Authored]
    public TzoButton button { get; private set; } = null!;

    [Authored]
    public Sprite buttonSprite { get; private set; } = null!;

    [Authored]
    protected Label buttonLabel { get; private set; } = null!;

    /// <param name="paddingX">Makes the button this much wider than usual.</param>
    public void Init(
        GenericDialogButtonBaseData data,
        string label,
        GenericButtonColor color,
        bool disabled = false,
        float paddingX = 0,
        float paddingY = 0
    )
    {
        SetLabel(label);
        button.animatorController = GetButtonAnimator(data, color);
        // Padding is added once to the current size, not per side: a width of 200 with paddingX 20
        // becomes 220, and a second Init would make it 240.
        button.Transform.Size += new Vector2(paddingX, paddingY);
        lifetime.Follow(button, nameof(button.onClick), HandlePress);
        // False leaves the button's state as it is; it doesn't enable it.
        if (disabled)
            button.Disable();
    }

    /// <summary>Tutorials look for some buttons by their names.</summary>
    public void SetButtonName(string name) => button.Object.Name = name;

    public void SetLabel(string newText) => buttonLabel.Text = newText;
}

[Authored]
public sealed class GenericDialogButtonSingleData : GenericDialogButtonBaseData;
