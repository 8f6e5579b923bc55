using Tessaro.Engine;

namespace Vantor;

/// <summary>The row of the friends' board that invites more of them.</summary>
public sealed class FacebookInviteButton : FacebookLoginButton, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}

[Authored]
public sealed class FacebookInviteButtonData : FacebookButtonData;
