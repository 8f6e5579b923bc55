using Tessaro.Engine;

namespace Vantor;

/// <summary>The newspaper at the top of the settings.</summary>
public sealed class TitleNewsSettingsButtonSection : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label buttonLabel = null!;

    public void Init(TitleNewsSettingsButtonSectionData data, bool disabled)
    {
        buttonLabel.Text = data.buttonLabelLoc;
        button.SetEnabled(!disabled);
        button.onClick += HandlePress;
    }
}
