using Tessaro.Engine;

namespace Vantor;

/// <summary>Yes or no to the game looking at the player's friends.</summary>
public sealed class FacebookPermissionsButtons : GenericDialogSectionBase
{
    [Authored]
    private TzoButton acceptButton = null!;

    [Authored]
    private TzoButton declineButton = null!;

    public event Action? onAccept;

    public event Action? onDecline;

    protected override void OnStart()
    {
        acceptButton.onClick += () => onAccept?.Invoke();
        declineButton.onClick += () => onDecline?.Invoke();
    }
}
