namespace Vantor;

public interface IErrorData
{
    string GetTitle(BackendResponseError backendErrorType);

    /// <summary>The general title, used when an error has none of its own.</summary>
    string GetTitle();

    bool IsFatal(BackendResponseError backendErrorType);
}
