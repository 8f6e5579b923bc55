using Tessaro.Engine;

namespace Vantor;

/// <summary>A button with the social network's mark.</summary>
public class FacebookLoginButton : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label buttonLabel = null!;

    public void Init(FacebookButtonData data, bool disabled)
    {
        buttonLabel.Text = data.buttonLabelLoc;
        button.SetEnabled(!disabled);
        button.onClick += HandlePress;
    }

    public void Disable() => button.Disable();
}

[Authored]
public sealed class FacebookLoginButtonData : FacebookButtonData;
