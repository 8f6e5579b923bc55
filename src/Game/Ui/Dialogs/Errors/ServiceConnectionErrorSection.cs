/*
 * Shows the message with the service name filled in, and passes clicks on its button to whoever
 * subscribed to onContinuePress.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class ServiceConnectionErrorSection : GenericDialogSectionBase
{
    [Authored]
    private Label bodyTextLabel = null!;

    [Authored]
    private TzoButton continueButton = null!;

    [Authored]
    private Label continueButtonLabel = null!;

    public event Action? onContinuePress;

    public void Init(ServiceConnectionErrorDialogData dialogData, string serviceName)
    {
        bodyTextLabel.Text = dialogData.bodyTextLocId.FormatLocalized(serviceName);
        continueButtonLabel.Text = dialogData.localizedContinue;
        continueButton.onClick += HandleContinuePress;
    }

    /// <summary>
    /// Pairs with the subscription in Init; without it the button would keep a reference to this
    /// section.
    /// </summary>
    public override void Cleanup() => continueButton.onClick -= HandleContinuePress;

    private void HandleContinuePress() => onContinuePress?.Invoke();
}
