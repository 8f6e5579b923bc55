using Tessaro.Engine;

namespace Vantor;

/// <summary>A paragraph of text. The section is as high as the text needs.</summary>
public sealed class GenericDialogText : GenericDialogSectionBase
{
    [Authored]
    private Label tmp = null!;

    public void Init(string text, float verticalPadding, Colour colour, float size = 24)
    {
        (tmp.Text, tmp.Colour, tmp.FontSize) = (text, colour, size);
        var label = tmp.Transform;
        label.Offset = label.Offset with { Y = -verticalPadding };
        label.Size = label.Size with { Y = tmp.PreferredHeight };
        height = label.Size.Y + 2 * verticalPadding;
    }
}

[Authored]
public sealed class GenericDialogTextData : ViewDataTemplate;
