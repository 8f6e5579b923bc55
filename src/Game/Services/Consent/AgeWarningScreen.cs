using Tessaro.Engine;

namespace Vantor;

/// <summary>Says for which age the game is meant, and remembers that the player has seen it.</summary>
public sealed class AgeWarningScreen : StartupDialog
{
    public const string ACCEPTED_KEY = ".Age.Warning.Accepted";

    [Authored]
    private TzoButton acceptButton = null!;

    public void Initialize(Action? onAcceptAction)
    {
        ShowTitle(titleLabel.Text);
        OnPress(acceptButton, Accept);

        void Accept()
        {
            Stage.Get<Preferences>().SetInt(ACCEPTED_KEY, 1);
            onAcceptAction?.Invoke();
        }
    }
}
