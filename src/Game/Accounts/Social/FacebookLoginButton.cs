using Tessaro.Engine;

namespace Vantor;

/// <summary>A button with the social network's mark.</summary>
public class FacebookLoginButton : GenericDialogSectionBase
{
    [Authored]
    private TzoButton button = null!;

    public event Action? onPress;

    public void Disable() => button.Disable();

    protected override void OnStart() => button.onClick += () => onPress?.Invoke();
}
