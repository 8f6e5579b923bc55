/*
 * Maps server errors to a localized title and body, and decides which of them end the session.
 * Find holds the mapping and returns null for a code without texts; GetTitle and GetBody then log
 * the code and fall back to the generic title or an empty body. IsFatal relies on the FatalErrors
 * mask alone and doesn't ask Find. ErrorDialog calls all three and picks its button label by the
 * last. A new error therefore needs a pair of fields, an arm in Find and, if it ends the session,
 * a bit in the mask.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The title and text that the player sees for each server error.</summary>
[Authored]
public sealed class ErrorDialogData : ViewDataTemplate, IDialogViewData, IErrorData
{
    /// <summary>One bit for each error that ends the session. A lost connection alone doesn't.</summary>
    private const int FatalErrors = 0x1c17ffff;

    /// <summary>
    /// Also shown by ErrorDialog when it is given a null or empty title.
    /// </summary>
    [Authored]
    private LocalizableString genericErrorTitle = null!;

    /// <summary>
    /// The attribute covers both fields, because C# applies it to each variable of the declaration.
    /// The pairs below work the same way, and Find ties each pair to its code.
    /// </summary>
    [Authored]
    private LocalizableString unknownErrorTitle = null!,
        unknownErrorBody = null!;

    [Authored]
    private LocalizableString runtimeExceptionErrorTitle = null!,
        runtimeExceptionErrorBody = null!;

    [Authored]
    private LocalizableString invalidUserErrorTitle = null!,
        invalidUserErrorBody = null!;

    [Authored]
    private LocalizableString invalidAuthErrorTitle = null!,
        invalidAuthErrorBody = null!;

    [Authored]
    private LocalizableString pathNotFoundErrorTitle = null!,
        pathNotFoundErrorBody = null!;

    /// <summary>
    /// Find uses this pair for MissingParameters, although the names differ.
    /// </summary>
    [Authored]
    private LocalizableString missingRequestParamErrorTitle = null!,
        missingRequestParamErrorBody = null!;

    [Authored]
    private LocalizableString serverErrorTitle = null!,
        serverErrorBody = null!;

    [Authored]
    private LocalizableString outOfSyncErrorTitle = null!,
        outOfSyncErrorBody = null!;

    [Authored]
    private LocalizableString serverMaintenanceErrorTitle = null!,
        serverMaintenanceErrorBody = null!;

    [Authored]
    private LocalizableString malformedDataErrorTitle = null!,
        malformedDataErrorBody = null!;

    /// <summary>
    /// Find uses this pair for RequiredUpdate, with the words the other way round.
    /// </summary>
    [Authored]
    private LocalizableString updateRequiredErrorTitle = null!,
        updateRequiredErrorBody = null!;

    [Authored]
    private LocalizableString assetsOutOfDateErrorTitle = null!,
        assetsOutOfDateErrorBody = null!;

    [Authored]
    private LocalizableString invalidSessionKeyErrorTitle = null!,
        invalidSessionKeyErrorBody = null!;

    [Authored]
    private LocalizableString invalidActionErrorTitle = null!,
        invalidActionErrorBody = null!;

    [Authored]
    private LocalizableString couchbaseExceptionErrorTitle = null!,
        couchbaseExceptionErrorBody = null!;

    [Authored]
    private LocalizableString updatedByUlvoErrorTitle = null!,
        updatedByUlvoErrorBody = null!;

    [Authored]
    private LocalizableString documentNotFoundTitle = null!,
        documentNotFoundBody = null!;

    [Authored]
    private LocalizableString dataOutOfDateTitle = null!,
        dataOutOfDateBody = null!;

    [Authored]
    private LocalizableString invalidClientVersionTitle = null!,
        invalidClientVersionBody = null!;

    [Authored]
    private LocalizableString connectionLossErrorTitle = null!,
        connectionLossErrorBody = null!;

    [Authored]
    private LocalizableString invalidEventErrorTitle = null!,
        invalidEventErrorBody = null!;

    [Authored]
    private LocalizableString clientErrorTitle = null!,
        clientErrorBody = null!;

    [Authored]
    private LocalizableString networkTimeoutErrorTitle = null!,
        networkTimeoutErrorBody = null!;

    [Authored]
    private LocalizableString networkErrorTitle = null!,
        networkErrorBody = null!;

    /// <summary>The sorting layer of the dialog, above all others.</summary>
    [Authored, Layer]
    public int layer { get; private set; }

    /// <summary>
    /// ErrorDialog puts this on its button when the error is fatal, as told by IsFatal or by the
    /// caller that passes its own message.
    /// </summary>
    [Authored]
    public LocalizableString fatalErrorButtonLabel { get; private set; } = null!;

    [Authored]
    public LocalizableString nonFatalErrorButtonLabel { get; private set; } = null!;

    public string GetTitle() => genericErrorTitle;

    /// <summary>
    /// Takes the first half of the pair from Find, which becomes a plain string on return.
    /// </summary>
    public string GetTitle(BackendResponseError code)
    {
        // The positional pattern matches only a result that isn't null, so it is also the test for
        // a missing entry.
        if (Find(code) is var (title, _))
            return title;

        // ErrorDialog asks for both title and body, so one unmapped code leaves two log entries,
        // this one and the one in GetBody.
        Log.Error($"Missing error title for backend error: {code}");
        return GetTitle();
    }

    /// <summary>
    /// Has no general text to fall back on, unlike GetTitle, so an unmapped code gives the dialog a
    /// title above an empty message.
    /// </summary>
    public string GetBody(BackendResponseError code)
    {
        if (Find(code) is var (_, body))
            return body;

        Log.Error($"Missing error description for backend error: {code}");
        return "";
    }

    /// <summary>
    /// Fatal if the code shares at least one bit with the mask: 0x1 &amp; 0x1c17ffff is 0x1, so
    /// fatal, while 0x80000 gives 0 and isn't. A code of 0 is never fatal. Codes without texts are
    /// judged the same way.
    /// </summary>
    public bool IsFatal(BackendResponseError code) => ((int)code & FatalErrors) != 0;

    /// <summary>
    /// Compares whole values, whereas IsFatal compares bits. A combination of two codes that has no
    /// arm of its own gives null here, yet can still be fatal.
    /// </summary>
    private (LocalizableString Title, LocalizableString Body)? Find(BackendResponseError code) =>
        code switch
        {
            BackendResponseError.Unknown => (unknownErrorTitle, unknownErrorBody),
            BackendResponseError.RuntimeException => (runtimeExceptionErrorTitle, runtimeExceptionErrorBody),
            BackendResponseError.InvalidUser => (invalidUserErrorTitle, invalidUserErrorBody),
            BackendResponseError.InvalidAuth => (invalidAuthErrorTitle, invalidAuthErrorBody),
            BackendResponseError.PathNotFound => (pathNotFoundErrorTitle, pathNotFoundErrorBody),
            BackendResponseError.MissingParameters => (missingRequestParamErrorTitle, missingRequestParamErrorBody),
            BackendResponseError.ServerError => (serverErrorTitle, serverErrorBody),
            BackendResponseError.OutOfSync => (outOfSyncErrorTitle, outOfSyncErrorBody),
            BackendResponseError.ServerMaintenance => (serverMaintenanceErrorTitle, serverMaintenanceErrorBody),
            BackendResponseError.MalformedData => (malformedDataErrorTitle, malformedDataErrorBody),
            BackendResponseError.RequiredUpdate => (updateRequiredErrorTitle, updateRequiredErrorBody),
            BackendResponseError.AssetsOutOfDate => (assetsOutOfDateErrorTitle, assetsOutOfDateErrorBody),
            BackendResponseError.InvalidSessionKey => (invalidSessionKeyErrorTitle, invalidSessionKeyErrorBody),
            BackendResponseError.InvalidActions => (invalidActionErrorTitle, invalidActionErrorBody),
            BackendResponseError.CouchbaseException => (couchbaseExceptionErrorTitle, couchbaseExceptionErrorBody),
            BackendResponseError.UpdatedByUlvo => (updatedByUlvoErrorTitle, updatedByUlvoErrorBody),
            BackendResponseError.DocumentNotFound => (documentNotFoundTitle, documentNotFoundBody),
            BackendResponseError.DataOutOfDate => (dataOutOfDateTitle, dataOutOfDateBody),
            BackendResponseError.InvalidClientVersion => (invalidClientVersionTitle, invalidClientVersionBody),
            BackendResponseError.ConnectionLoss => (connectionLossErrorTitle, connectionLossErrorBody),
            BackendResponseError.InvalidEvent => (invalidEventErrorTitle, invalidEventErrorBody),
            BackendResponseError.ClientError => (clientErrorTitle, clientErrorBody),
            BackendResponseError.NetworkTimeout => (networkTimeoutErrorTitle, networkTimeoutErrorBody),
            BackendResponseError.NetworkError => (networkErrorTitle, networkErrorBody),
            _ => null,
        };
}

/// <summary>
/// Leaves out GetBody, so code that holds an error source by this interface can title an error and
/// judge it, but can't get its message.
/// </summary>
public interface IErrorData
{
    string GetTitle(BackendResponseError backendErrorType);

    /// <summary>The general title, used when an error has none of its own.</summary>
    string GetTitle();

    bool IsFatal(BackendResponseError backendErrorType);
}
