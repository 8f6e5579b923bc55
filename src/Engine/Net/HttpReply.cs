namespace Tessaro.Engine;

/// <summary>A complete reply, whatever its status.</summary>
public sealed record HttpReply(int Status, byte[] Body)
{
    public string Reason { get; init; } = "";

    public IReadOnlyList<KeyValuePair<string, string>> Headers { get; init; } = [];
}
