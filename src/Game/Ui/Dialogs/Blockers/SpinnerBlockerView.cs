using Tessaro.Engine;

namespace Vantor;

/// <summary>Covers the screen with a spinner while the game waits for an answer.</summary>
public sealed class SpinnerBlockerView : ViewTemplate
{
    [Authored]
    private SceneObject panel = null!;

    /// <summary>Larger than the panel, whose place it takes when there is a text.</summary>
    [Authored]
    private SceneObject textPanel = null!;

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
        textPanel.IsActiveSelf = !string.IsNullOrEmpty(text);
        panel.IsActiveSelf = !textPanel.IsActiveSelf;
        this.text.Text = text ?? "";
    }

    protected override void OnUpdate() => spinner.Turn += Clock.Delta * speed;
}

[Authored]
public sealed class SpinnerBlockerViewData : ViewDataTemplate;
