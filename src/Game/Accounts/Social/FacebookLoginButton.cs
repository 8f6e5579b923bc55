/*
 * Sets the label and the enabled state of an authored button and passes its clicks to the
 * inherited HandlePress. The label comes from FacebookButtonData, so each kind of button can bring
 * its own data type. The invite button reuses all this and adds hiding, by switching its scene
 * object on and off.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A button with the social network's mark.</summary>
public class FacebookLoginButton : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label buttonLabel = null!;

    /// <summary>
    /// Call it once for each button, as every call adds another click handler.
    /// </summary>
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

[Authored]
public abstract class FacebookButtonData : ViewDataTemplate
{
    [Authored]
    public LocalizableString buttonLabelLoc { get; private set; } = null!;
}

/// <summary>The row of the friends' board that invites more of them.</summary>
public sealed class FacebookInviteButton : FacebookLoginButton, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}

[Authored]
public sealed class FacebookInviteButtonData : FacebookButtonData;
