using Tessaro.Engine;

namespace Vantor;

/// <summary>Where content files come from: the player's folder for the server's data version, or the server itself.</summary>
internal sealed class ContentFileSource(IBackendManager backendManager)
{
    private string DataFolder =>
        Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "data", ContentFileKind.Checked(backendManager.dataVersion));

    /// <returns>Null when the player has no such file; nothing when no file can have that name.</returns>
    public byte[]? ReadFile(ContentFileKind kind, string id)
    {
        try
        {
            return File.ReadAllBytes(kind.PathIn(DataFolder, id));
        }
        catch (Exception missing) when (missing is IOException or UnauthorizedAccessException)
        {
            return null;
        }
        catch (ContentFileException unsafeName)
        {
            Log.Warning($"No content file is read: {unsafeName.Message}");
            return [];
        }
    }

    public ContentFileReply AskServer(ContentFileKind kind, string id)
    {
        if (kind == ContentFileKind.Content)
            Log.Info($"Requesting content from backend with id: {id}");

        var reply = new ContentFileReply();
        backendManager.MakeByteBufferServiceCallAsync(
            kind.ServiceCall,
            id.Length > 0 ? new() { ["id"] = id } : [],
            reply.Succeed,
            reply.Fail
        );
        return reply;
    }
}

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
