using Tessaro.Engine;

namespace Vantor;

/// <summary>Says what went wrong during the start. Its one button goes on, starts again, or leads to the update.</summary>
public sealed class EmbeddedErrorDialog : StartupDialog
{
    [Authored]
    private Label errorMessage = null!;

    [Authored]
    private TzoButton confirmButton = null!;

    [Authored]
    private Label confirmButtonLabel = null!;

    /// <summary>Tells whether the error is fatal.</summary>
    public event Action<bool>? onConfirmPressed;

    public bool isFatal { get; private set; }

    public void Init(EmbeddedErrorDialogData data, BackendResponseError code, bool redirectToStore) =>
        Init(data, data.GetTitle(code), data.GetBody(code), data.IsFatal(code), redirectToStore);

    public void Init(EmbeddedErrorDialogData data, string errorTitle, string errorMessage, bool isFatal, bool redirectToStore)
    {
        this.isFatal = isFatal;
        confirmButtonLabel.Text =
            redirectToStore ? data.updateErrorButtonLabel
            : isFatal ? data.fatalErrorButtonLabel
            : data.nonFatalErrorButtonLabel;
        OnPress(confirmButton, HandleErrorConfirmButtonPress);
        InitDisplay(errorTitle, errorMessage);
    }

    public void InitDisplay(string title, string errorMessage)
    {
        ShowTitle(title);
        this.errorMessage.Text = errorMessage;
    }

    public void HandleErrorConfirmButtonPress() => onConfirmPressed?.Invoke(isFatal);

    public override void Cleanup() => onConfirmPressed = null;

    /// <summary>There is no screen controller yet that would handle the back key.</summary>
    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            HandleErrorConfirmButtonPress();
    }
}
