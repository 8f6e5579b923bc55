using Tessaro.Engine;
using Tessaro.Services.Localization;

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

    /// <summary>For what is no error, and needs only to be read.</summary>
    public void ShowAsNotice(string title, string message, string buttonLabel)
    {
        InitDisplay(title, message);
        confirmButtonLabel.Text = buttonLabel;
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

/// <summary>What the start says about each error.</summary>
[Authored]
public sealed class EmbeddedErrorDialogData : DataAsset, IErrorData
{
    [Authored]
    private LocalizableString genericErrorTitle = null!;

    [Authored("error")]
    private List<ErrorTexts> errors = [];

    /// <summary>Not used: at the start nothing else lies above the title.</summary>
    [Authored]
    public int layer { get; private set; }

    [Authored]
    public LocalizableString fatalErrorButtonLabel { get; private set; } = null!;

    [Authored]
    public LocalizableString nonFatalErrorButtonLabel { get; private set; } = null!;

    [Authored]
    public LocalizableString updateErrorButtonLabel { get; private set; } = null!;

    public string GetTitle() => genericErrorTitle;

    public string GetTitle(BackendResponseError code) => Find(code, "title")?.title ?? genericErrorTitle;

    public string GetBody(BackendResponseError code) => Find(code, "description")?.body.GetLocalized() ?? "";

    public bool IsFatal(BackendResponseError code) => code != BackendResponseError.ConnectionLoss;

    private ErrorTexts? Find(BackendResponseError code, string wanted)
    {
        var texts = errors.Find(error => error.code == code);
        if (texts is null)
            Log.Error($"Missing error {wanted} for backend error: {code}");
        return texts;
    }

    [Authored]
    public sealed class ErrorTexts
    {
        public BackendResponseError code;
        public LocalizableString title = null!;
        public LocalizableString body = null!;
    }
}

/// <summary>Its caption goes down with its face.</summary>
public sealed class EmbeddedErrorDialogConfirmButton : SinkingButton
{
    [Authored]
    private Label buttonLabel = null!;

    protected override Transform SinkingPart => buttonLabel.Transform;
}
