using Tessaro.Engine;

namespace Vantor;

/// <summary>A paragraph of text. The section is as high as the text needs; a very long text scrolls.</summary>
public sealed class GenericDialogText : GenericDialogSectionBase
{
    private const float MostHeight = 270;

    [Authored]
    private Label tmp = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup scrolledText = null!;

    public void Init(string text, float verticalPadding, Colour colour, float size = 24)
    {
        (tmp.Text, tmp.Colour, tmp.FontSize) = (text, colour, size);
        var label = tmp.Transform;
        label.Offset = label.Offset with { Y = -verticalPadding };
        label.Size = label.Size with { Y = tmp.PreferredHeight };
        height = label.Size.Y + 2 * verticalPadding;
    }

    /// <summary>Keeps a letter of any length from pushing the dialog's buttons off the screen.</summary>
    public void ScrollIfLong(IGlobalUpdateManager updates)
    {
        var label = tmp.Transform;
        if (label.Size.Y <= MostHeight)
            return;

        height += MostHeight - label.Size.Y;
        scroller.Object.IsActiveSelf = true;
        scroller.Transform.Offset = label.Offset;
        scroller.Transform.Size = scroller.Transform.Size with { Y = MostHeight };
        tmp.Object.GetOrAdd<LayoutElement>().Minimum = label.Size;
        tmp.Object.SetParent(scrolledText.Object);
        scrolledText.ForceUpdateContents();
        scroller.Init(updates);
    }
}

[Authored]
public sealed class GenericDialogTextData : ViewDataTemplate;
