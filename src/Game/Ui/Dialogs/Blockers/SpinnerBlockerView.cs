using Tessaro.Engine;

namespace Vantor;

/// <summary>Covers the screen and turns while the game waits for an answer.</summary>
public sealed class SpinnerBlockerView : ViewTemplate
{
    [Authored] private Label _text = null!;
    [Authored] private Sprite _darken = null!;
    [Authored] private Transform _spinner = null!;
    [Authored] private float _speed = -250;

    public void Init(string? displayText = null, float darkenOpacity = 0.66f)
    {
        SetDarkenOpacity(darkenOpacity);
        SetDisplayText(displayText);
    }

    public void SetDarkenOpacity(float opacity) => _darken.Alpha = opacity;

    public void SetDisplayText(string? text)
    {
        _text.Object.IsActiveSelf = !string.IsNullOrEmpty(text);
        _text.Text = text ?? "";
    }

    protected override void OnUpdate() => _spinner.Turn += Clock.Delta * _speed;
}
