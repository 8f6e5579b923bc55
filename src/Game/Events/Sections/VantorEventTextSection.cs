using Tessaro.Engine;

namespace Vantor;

/// <summary>A text on a tinted panel, as high as the text needs.</summary>
public class VantorEventTextSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite panel = null!;

    [Authored]
    protected Label tmp { get; private set; } = null!;

    public void Init(string text, Colour textColor, Colour subPanelTint, float fontSize, float paddingAroundText)
    {
        (tmp.Text, tmp.Colour, tmp.FontSize, panel.Colour) = (text, textColor, fontSize, subPanelTint);
        tmp.Transform.Size = tmp.Transform.Size with { Y = tmp.PreferredHeight };
        height = tmp.Transform.Size.Y + 2 * paddingAroundText; // the panel stretches with the section
    }
}

[Authored]
public sealed class VantorEventTextSectionData : ViewDataTemplate;
