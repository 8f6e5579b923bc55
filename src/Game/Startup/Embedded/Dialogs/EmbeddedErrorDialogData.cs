using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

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
            Debug.LogError($"Missing error {wanted} for backend error: {code}");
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
