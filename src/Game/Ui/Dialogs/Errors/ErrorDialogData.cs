using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the game says about each failure of its server.</summary>
[Authored]
public sealed class ErrorDialogData : ViewDataTemplate, IDialogViewData, IErrorData
{
    /// <summary>Everything that ends the session; the game goes on after a lost connection alone.</summary>
    private const int FatalErrors = 0x1c17ffff;

    [Authored, Layer] private int _layer;
    [Authored] private LocalizableString _fatalErrorButtonLabel = null!;
    [Authored] private LocalizableString _nonFatalErrorButtonLabel = null!;
    [Authored] private LocalizableString _genericErrorTitle = null!;
    [Authored] private LocalizableString _unknownErrorTitle = null!, _unknownErrorBody = null!;
    [Authored] private LocalizableString _runtimeExceptionErrorTitle = null!, _runtimeExceptionErrorBody = null!;
    [Authored] private LocalizableString _invalidUserErrorTitle = null!, _invalidUserErrorBody = null!;
    [Authored] private LocalizableString _invalidAuthErrorTitle = null!, _invalidAuthErrorBody = null!;
    [Authored] private LocalizableString _pathNotFoundErrorTitle = null!, _pathNotFoundErrorBody = null!;
    [Authored] private LocalizableString _missingRequestParamErrorTitle = null!, _missingRequestParamErrorBody = null!;
    [Authored] private LocalizableString _serverErrorTitle = null!, _serverErrorBody = null!;
    [Authored] private LocalizableString _outOfSyncErrorTitle = null!, _outOfSyncErrorBody = null!;
    [Authored] private LocalizableString _serverMaintenanceErrorTitle = null!, _serverMaintenanceErrorBody = null!;
    [Authored] private LocalizableString _malformedDataErrorTitle = null!, _malformedDataErrorBody = null!;
    [Authored] private LocalizableString _updateRequiredErrorTitle = null!, _updateRequiredErrorBody = null!;
    [Authored] private LocalizableString _assetsOutOfDateErrorTitle = null!, _assetsOutOfDateErrorBody = null!;
    [Authored] private LocalizableString _invalidSessionKeyErrorTitle = null!, _invalidSessionKeyErrorBody = null!;
    [Authored] private LocalizableString _invalidActionErrorTitle = null!, _invalidActionErrorBody = null!;
    [Authored] private LocalizableString _couchbaseExceptionErrorTitle = null!, _couchbaseExceptionErrorBody = null!;
    [Authored] private LocalizableString _updatedByUlvoErrorTitle = null!, _updatedByUlvoErrorBody = null!;
    [Authored] private LocalizableString _documentNotFoundTitle = null!, _documentNotFoundBody = null!;
    [Authored] private LocalizableString _dataOutOfDateTitle = null!, _dataOutOfDateBody = null!;
    [Authored] private LocalizableString _invalidClientVersionTitle = null!, _invalidClientVersionBody = null!;
    [Authored] private LocalizableString _connectionLossErrorTitle = null!, _connectionLossErrorBody = null!;
    [Authored] private LocalizableString _invalidEventErrorTitle = null!, _invalidEventErrorBody = null!;
    [Authored] private LocalizableString _clientErrorTitle = null!, _clientErrorBody = null!;
    [Authored] private LocalizableString _networkTimeoutErrorTitle = null!, _networkTimeoutErrorBody = null!;
    [Authored] private LocalizableString _networkErrorTitle = null!, _networkErrorBody = null!;

    /// <summary>The sorting layer of the dialog, above all others.</summary>
    public int layer => _layer;

    public string fatalErrorButtonLabel => _fatalErrorButtonLabel;

    public string nonFatalErrorButtonLabel => _nonFatalErrorButtonLabel;

    public string GetTitle() => _genericErrorTitle;

    public string GetTitle(BackendResponseError code)
    {
        if (Find(code) is var (title, _)) return title;

        Debug.LogError($"Missing error title for backend error: {code}");
        return GetTitle();
    }

    public string GetBody(BackendResponseError code)
    {
        if (Find(code) is var (_, body)) return body;

        Debug.LogError($"Missing error description for backend error: {code}");
        return "";
    }

    public bool IsFatal(BackendResponseError code) => ((int)code & FatalErrors) != 0;

    private (LocalizableString Title, LocalizableString Body)? Find(BackendResponseError code) => code switch
    {
        BackendResponseError.Unknown => (_unknownErrorTitle, _unknownErrorBody),
        BackendResponseError.RuntimeException => (_runtimeExceptionErrorTitle, _runtimeExceptionErrorBody),
        BackendResponseError.InvalidUser => (_invalidUserErrorTitle, _invalidUserErrorBody),
        BackendResponseError.InvalidAuth => (_invalidAuthErrorTitle, _invalidAuthErrorBody),
        BackendResponseError.PathNotFound => (_pathNotFoundErrorTitle, _pathNotFoundErrorBody),
        BackendResponseError.MissingParameters => (_missingRequestParamErrorTitle, _missingRequestParamErrorBody),
        BackendResponseError.ServerError => (_serverErrorTitle, _serverErrorBody),
        BackendResponseError.OutOfSync => (_outOfSyncErrorTitle, _outOfSyncErrorBody),
        BackendResponseError.ServerMaintenance => (_serverMaintenanceErrorTitle, _serverMaintenanceErrorBody),
        BackendResponseError.MalformedData => (_malformedDataErrorTitle, _malformedDataErrorBody),
        BackendResponseError.RequiredUpdate => (_updateRequiredErrorTitle, _updateRequiredErrorBody),
        BackendResponseError.AssetsOutOfDate => (_assetsOutOfDateErrorTitle, _assetsOutOfDateErrorBody),
        BackendResponseError.InvalidSessionKey => (_invalidSessionKeyErrorTitle, _invalidSessionKeyErrorBody),
        BackendResponseError.InvalidActions => (_invalidActionErrorTitle, _invalidActionErrorBody),
        BackendResponseError.CouchbaseException => (_couchbaseExceptionErrorTitle, _couchbaseExceptionErrorBody),
        BackendResponseError.UpdatedByUlvo => (_updatedByUlvoErrorTitle, _updatedByUlvoErrorBody),
        BackendResponseError.DocumentNotFound => (_documentNotFoundTitle, _documentNotFoundBody),
        BackendResponseError.DataOutOfDate => (_dataOutOfDateTitle, _dataOutOfDateBody),
        BackendResponseError.InvalidClientVersion => (_invalidClientVersionTitle, _invalidClientVersionBody),
        BackendResponseError.ConnectionLoss => (_connectionLossErrorTitle, _connectionLossErrorBody),
        BackendResponseError.InvalidEvent => (_invalidEventErrorTitle, _invalidEventErrorBody),
        BackendResponseError.ClientError => (_clientErrorTitle, _clientErrorBody),
        BackendResponseError.NetworkTimeout => (_networkTimeoutErrorTitle, _networkTimeoutErrorBody),
        BackendResponseError.NetworkError => (_networkErrorTitle, _networkErrorBody),
        _ => null,
    };
}
