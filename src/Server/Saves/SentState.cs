using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vantor.Server;

/// <summary>A player's state as a batch carries it. Its checksum tells that the game sent all of it.</summary>
internal sealed class SentState
{
    private const string Payout = ".payoutPerSecond";

    /// <summary>Bytes in memory. The whole game takes 50 KB by the eighth season, and 111 KB if nothing in it were ever cleared.</summary>
    private const long LargestState = 128 << 10;

    private SentState(Dictionary<string, string> values) => Values = values;

    public IReadOnlyDictionary<string, string> Values { get; }

    /// <exception cref="RefusedException">Something is missing or was changed, or it is far more than any game has.</exception>
    public static SentState Read(string delta, string checksum)
    {
        using var sent = JsonDocument.Parse(delta);
        var values = new Dictionary<string, string>();
        var size = 0L;
        using var content = IncrementalHash.CreateHash(HashAlgorithmName.SHA1);
        foreach (var entry in sent.RootElement.EnumerateObject())
        {
            if (entry.Name.EndsWith(Payout, StringComparison.Ordinal))
                continue; // worked out for the server, and no part of the state

            var value = entry.Value.GetString() ?? "";
            size += Notes.SizeOf(entry.Name, value);
            if (size > LargestState)
                throw RefusedException.MalformedData("The state is too large");

            values[entry.Name] = value;
            content.AppendData(Encoding.ASCII.GetBytes(value));
        }

        return checksum == Convert.ToBase64String(content.GetHashAndReset())
            ? new(values)
            : throw new RefusedException("OUT_OF_SYNC", "The state isn't the one that its checksum belongs to");
    }
}
