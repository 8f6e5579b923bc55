using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A text on a panel with a heading, which stands in the space above the section.</summary>
public sealed class VantorEventHintTextSection : VantorEventTextSection
{
    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Sprite headerPanel = null!;

    public void Init(
        VantorEventHintTextSectionData sectionData,
        string text,
        Colour textColor,
        Colour headerPanelTint,
        Colour subPanelTint,
        float paddingAroundText
    )
    {
        (headerLabel.Text, headerPanel.Colour) = (sectionData.localizedHeaderLabel, headerPanelTint);
        Init(text, textColor, subPanelTint, tmp.FontSize, paddingAroundText);
    }
}

[Authored]
public sealed class VantorEventHintTextSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString headerLabelLocId = null!;

    public string localizedHeaderLabel => headerLabelLocId;
}
