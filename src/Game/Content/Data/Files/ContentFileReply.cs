namespace Vantor;

/// <summary>The server's answer to the request for a content file, once it has come.</summary>
internal sealed class ContentFileReply
{
    public bool HasCome { get; private set; }

    /// <summary>Null when the call failed.</summary>
    public byte[]? Bytes { get; private set; }

    public BackendResponseError Error { get; private set; }

    public string Message { get; private set; } = "";

    public void Succeed(byte[] bytes)
    {
        Bytes = bytes;
        HasCome = true;
    }

    public void Fail(BackendResponseError error, string message)
    {
        (Error, Message) = (error, message);
        HasCome = true;
    }
}
