using Tessaro.Engine;

namespace Vantor;

public sealed class ServiceConnectionErrorSection : GenericDialogSectionBase
{
    [Authored] private Label _bodyTextLabel = null!;
    [Authored] private TzoButton _continueButton = null!;
    [Authored] private Label _continueButtonLabel = null!;

    public event Action? onContinuePress;

    public void Init(ServiceConnectionErrorDialogData dialogData, string serviceName)
    {
        _bodyTextLabel.Text = dialogData.bodyTextLocId.FormatLocalized(serviceName);
        _continueButtonLabel.Text = dialogData.localizedContinue;
        _continueButton.onClick += HandleContinuePress;
    }

    public override void Cleanup() => _continueButton.onClick -= HandleContinuePress;

    private void HandleContinuePress() => onContinuePress?.Invoke();
}
