/*
 * Writes a hint above a dialog and reserves height for it through the dialog's DialogFit, until
 * Cleanup sets that height back to zero.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Wendel's line above a dialog, which makes room for it.</summary>
public sealed class FtueHintDialogHeader : ViewTemplate
{
    [Authored]
    private Label hintText = null!;

    private DialogFit? fit;

    public void Init(string hintCopy)
    {
        hintText.Text = hintCopy;
        // The header must sit in a place whose parent is the dialog.
        var place = Transform.Parent!;
        var dialog = place.Parent!;
        fit = dialog.Object.GetOrAdd<DialogFit>();
        // The header's upper edge minus the dialog's: a centre at 300, a height of 80 and a top at
        // 250 give 300 + 40 - 250 = 90.
        fit.HeaderHeight = place.LocalPosition.Y + place.Rect.Centre.Y + Transform.Size.Y / 2 - dialog.Rect.Top;
    }

    public override void Cleanup() => fit?.HeaderHeight = 0;
}

[Authored]
public sealed class FtueHintDialogHeaderData : ViewDataTemplate;
