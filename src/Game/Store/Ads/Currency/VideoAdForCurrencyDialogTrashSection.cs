/*
 * Labels the trash button and adds the caller's action to its click, so Init should run once per
 * section.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The button that throws the offer away.</summary>
public sealed class VideoAdForCurrencyDialogTrashSection : GenericDialogSectionBase
{
    [Authored]
    private TzoButton trashButton = null!;

    [Authored]
    private Label text = null!;

    public void Init(string label, Action onButtonPress)
    {
        text.Text = label;
        trashButton.onClick += onButtonPress;
    }
}
