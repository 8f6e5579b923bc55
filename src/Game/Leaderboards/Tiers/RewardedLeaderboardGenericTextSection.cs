using Tessaro.Engine;

namespace Vantor;

/// <summary>A text on a panel under a heading. It is as high as the text needs.</summary>
public sealed class RewardedLeaderboardGenericTextSection : GenericDialogSectionBase
{
    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Label text = null!;

    [Authored]
    private Sprite headerPanel = null!;

    [Authored]
    private Sprite panel = null!;

    public void Init(
        string header,
        string text,
        Colour headerColor,
        Colour textColor,
        Colour headerPanelTint,
        Colour subPanelTint,
        float paddingAroundText
    )
    {
        (headerPanel.Colour, panel.Colour) = (headerPanelTint, subPanelTint);
        (headerLabel.Text, headerLabel.Colour) = (header, headerColor);
        (this.text.Text, this.text.Colour) = (text, textColor);
        height = this.text.PreferredHeight + 2 * paddingAroundText;
    }
}
