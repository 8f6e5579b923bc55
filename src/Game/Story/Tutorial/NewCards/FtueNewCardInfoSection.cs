/*
 * Fills one row of a dialog with an icon, a title and a value that the caller has already turned
 * into text.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>One fact about a new card.</summary>
public sealed class FtueNewCardInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label valueLabel = null!;

    /// <summary>
    /// A null picture turns the icon off.
    /// </summary>
    public void Init(Picture? picture, string title, string value)
    {
        (icon.Picture, icon.Enabled) = (picture, picture is not null);
        (titleLabel.Text, valueLabel.Text) = (title, value);
    }
}
