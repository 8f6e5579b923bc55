namespace Vantor;

public interface IErrorData
{
    string GetTitle(BackendResponseError backendErrorType);

    /// <summary>The title that fits every error.</summary>
    string GetTitle();

    bool IsFatal(BackendResponseError backendErrorType);
}
