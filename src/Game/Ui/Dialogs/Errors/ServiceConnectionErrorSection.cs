using Tessaro.Engine;

namespace Vantor;

public sealed class ServiceConnectionErrorSection : GenericDialogSectionBase
{
    [Authored] private Label _bodyTextLabel = null!;
    [Authored] private Button _continueButton = null!;
    [Authored] private Label _continueButtonLabel = null!;

    public event Action? onContinuePress;

    public void Init(ServiceConnectionErrorDialogData dialogData, string serviceName)
    {
        _bodyTextLabel.Text = dialogData.bodyTextLocId.FormatLocalized(serviceName);
        _continueButtonLabel.Text = dialogData.localizedContinue;
        _continueButton.Clicked += HandleContinuePress;
    }

    public override void Cleanup() => _continueButton.Clicked -= HandleContinuePress;

    private void HandleContinuePress() => onContinuePress?.Invoke();
}
