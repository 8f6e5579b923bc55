using Tessaro.Engine;

namespace Vantor;

/// <summary>A button in the colour that code chooses: its file has one for each, in the order of <see cref="GenericButtonColor"/>.</summary>
public sealed class ColourButton : Component
{
    [Authored] private List<TzoButton> _buttons = [];
    [Authored] private List<Label> _labels = [];

    public event Action? onPress;

    public TzoButton button { get; private set; } = null!;

    public Label label { get; private set; } = null!;

    public void Init(string text, GenericButtonColor color)
    {
        var chosen = (int)color;
        if (chosen < 0 || chosen >= _buttons.Count) throw new NotImplementedException("This genericDialog button color type is not implemented");

        for (var i = 0; i < _buttons.Count; i++) _buttons[i].Object.IsActiveSelf = i == chosen;
        (button, label) = (_buttons[chosen], _labels[chosen]);
        button.onClick += HandlePress;
        label.Text = text;
    }

    public void Cleanup()
    {
        foreach (var one in _buttons) one.onClick -= HandlePress;
        onPress = null;
    }

    private void HandlePress() => onPress?.Invoke();
}
