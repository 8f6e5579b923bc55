using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of the new-cards dialog that says what a gang card does for one scheme.</summary>
public abstract class FtueSchemeRowSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label schemeNameLabel = null!;

    protected void Show(Picture? icon, string title, string schemeName) =>
        (schemeIcon.Picture, titleLabel.Text, schemeNameLabel.Text) = (icon, title, schemeName);
}
