/*
 * Fills the dialog's title, sizes the ribbon behind it and shows or hides the close button. Init
 * does all of this in one pass, and a click on the close button reaches the owner through
 * onXButtonPressed. Cleanup disconnects the button.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The dialog's title on a ribbon that grows with the text, and an optional close button.</summary>
public sealed class GenericDialogTitle : GenericDialogSectionBase
{
    private const float HeightForTwoLines = 1.4f;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Sprite panel = null!;

    [Authored]
    private TzoButton _xButton = null!;

    [Authored]
    private float panelPadding = 30;

    public event Action? onXButtonPressed;

    public TzoButton xButton => _xButton;

    /// <param name="panelPadding">The space on each side of the text. 0 keeps the authored value.</param>
    public void Init(string title, Colour color, bool hasCloseButton, float panelPadding = 0)
    {
        titleLabel.Text = title;
        titleLabel.Colour = color;
        _xButton.Object.IsActiveSelf = hasCloseButton;
        if (hasCloseButton)
            _xButton.onClick += HandleXButtonPressed;

        // The parameter hides the field of the same name; a negative value keeps the authored
        // padding, too.
        if (panelPadding > 0)
            this.panelPadding = panelPadding;
        panel.Object.IsActiveSelf = true;
        // Any number of line breaks grows the title by the same factor, once.
        if (title.Contains('\n', StringComparison.Ordinal))
            GrowForTwoLines();
        // Needs the text set above: a rendered width of 200 with a padding of 30 makes the ribbon
        // 260 long.
        panel.FitTo(titleLabel, this.panelPadding);
    }

    public void UpdatePanel(Picture sprite, Colour tint) => (panel.Picture, panel.Colour) = (sprite, tint);

    public override void Cleanup() => _xButton.onClick -= HandleXButtonPressed;

    private void GrowForTwoLines()
    {
        // The setter resizes only this section, so the ribbon and label are stretched separately
        // below.
        height *= HeightForTwoLines;
        foreach (var part in new[] { panel.Transform, titleLabel.Transform })
            part.Size *= new Vector2(1, HeightForTwoLines);
    }

    private void HandleXButtonPressed() => onXButtonPressed?.Invoke();
}

[Authored]
public sealed class GenericDialogTitleData : ViewDataTemplate;
