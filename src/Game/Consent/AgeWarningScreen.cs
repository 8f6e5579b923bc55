using Tessaro.Engine;

namespace Vantor;

/// <summary>Says for which age the game is meant, and remembers that the player has seen it.</summary>
public sealed class AgeWarningScreen : StartupDialog
{
    [Authored]
    private TzoButton acceptButton = null!;

    public void Initialize(Action? onAcceptAction)
    {
        ShowTitle(titleLabel.Text);
        OnPress(acceptButton, Accept);

        void Accept()
        {
            VantorPlayerPrefs.SetAgeWarningAccepted();
            onAcceptAction?.Invoke();
        }
    }
}
