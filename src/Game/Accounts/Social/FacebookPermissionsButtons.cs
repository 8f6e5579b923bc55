/*
 * Labels an accept and a decline button and turns their clicks into events. The events are looked
 * up at each click, so the login dialog can subscribe after Init; without a subscriber a click
 * does nothing.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Yes or no to the game looking at the player's friends.</summary>
public sealed class FacebookPermissionsButtons : GenericDialogSectionBase
{
    [Authored]
    private TzoButton acceptButton = null!;

    [Authored]
    private TzoButton declineButton = null!;

    [Authored]
    private Label acceptButtonLabel = null!;

    [Authored]
    private Label declineButtonLabel = null!;

    public event Action? onAccept;

    public event Action? onDecline;

    public void Init(FacebookPermissionsButtonsData data)
    {
        (acceptButtonLabel.Text, declineButtonLabel.Text) = (data.acceptButtonLabelLoc, data.declineButtonLabelLoc);
        acceptButton.onClick += () => onAccept?.Invoke();
        declineButton.onClick += () => onDecline?.Invoke();
    }
}
