using Tessaro.Engine;

namespace Vantor;

/// <summary>Covers the screen with a spinner while the game waits for an answer.</summary>
public sealed class SpinnerBlockerView : ViewTemplate
{
    [Authored]
    private Label text = null!;

    [Authored]
    private Sprite darken = null!;

    [Authored]
    private Transform spinner = null!;

    [Authored]
    private float speed = -250;

    public void Init(string? displayText = null, float darkenOpacity = 0.66f)
    {
        SetDarkenOpacity(darkenOpacity);
        SetDisplayText(displayText);
    }

    public void SetDarkenOpacity(float opacity) => darken.Alpha = opacity;

    public void SetDisplayText(string? text)
    {
        this.text.Object.IsActiveSelf = !string.IsNullOrEmpty(text);
        this.text.Text = text ?? "";
    }

    protected override void OnUpdate() => spinner.Turn += Clock.Delta * speed;
}
