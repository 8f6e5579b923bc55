/*
 * Shows one of several prepared buttons, using the colour's number as the index, and forwards its
 * clicks to onPress until Cleanup.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A button whose colour is chosen by code. Its view has one button for each <see cref="GenericButtonColor"/>.</summary>
public sealed class ColourButton : Component
{
    [Authored]
    private List<TzoButton> buttons = [];

    [Authored]
    private List<Label> labels = [];

    public event Action? onPress;

    public TzoButton button { get; private set; } = null!;

    public Label label { get; private set; } = null!;

    public void Init(string text, GenericButtonColor color)
    {
        // Both lists share this index, so they must be in the same order. With three buttons, a
        // colour of 3 throws.
        var chosen = (int)color;
        if (chosen < 0 || chosen >= buttons.Count)
            throw new NotImplementedException("This genericDialog button color type is not implemented");

        for (var i = 0; i < buttons.Count; i++)
            buttons[i].Object.IsActiveSelf = i == chosen;
        (button, label) = (buttons[chosen], labels[chosen]);
        button.onClick += HandlePress;
        label.Text = text;
    }

    public void Cleanup()
    {
        // Removing a handler that was never added does nothing, so there is no need to know which
        // button was chosen.
        foreach (var one in buttons)
            one.onClick -= HandlePress;
        onPress = null;
    }

    private void HandlePress() => onPress?.Invoke();
}
