using Tessaro.Engine;

namespace Vantor;

/// <summary>Lines of text, as many as it takes.</summary>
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
