using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vantor;

/// <summary>The state that each batch carries to the game server.</summary>
public sealed partial class VantorUserData
{
    private const int MAX_KEY_VALUE_QUEUE_CHARACTER_SIZE = 5500;

    private static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Queue<KeyValuePair<string, string>[]> sentStates = [];

    public UserDeltaData GetUserDeltaData()
    {
        var state = gameSave.GetIterator()
            .Where(pair => pair.Key != "seedToken")
            .Select(pair => new KeyValuePair<string, string>(pair.Key, Shorten(pair.Key, pair.Value)))
            .ToArray();
        sentStates.Enqueue(state);
        return new(Checksum(state), ToJson(state.Concat(Payouts())));
    }

    /// <summary>The server has taken the oldest batch as it was: nobody will ask for its state.</summary>
    public void ForgetEarliestKeyValueCache() => sentStates.TryDequeue(out _);

    /// <summary>The state of the oldest batch not asked for yet, in pieces that analytics can take.</summary>
    public List<string> GetEarliestKeyValueCache()
    {
        var lines = sentStates.Dequeue()
            .Where(pair => pair.Key != "sessionKey")
            .Select(pair => $"{pair.Key}: {pair.Value}|");
        return [.. string.Concat(lines).Chunk(MAX_KEY_VALUE_QUEUE_CHARACTER_SIZE).Select(piece => new string(piece))];
    }

    /// <summary>The server keeps whole amounts, cut and never rounded up.</summary>
    private static string Shorten(string key, string value)
    {
        if (!key.Contains(".Currency", StringComparison.Ordinal) && !key.Contains("collectionProgress", StringComparison.Ordinal)) return value;
        if (!double.TryParse(value, CultureInfo.InvariantCulture, out var number)) return value;

        return Text(Math.Truncate(number) + 0.0); // -0.5 becomes 0, not -0
    }

    private static string Text(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    private static string Checksum(KeyValuePair<string, string>[] state) =>
        Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(string.Concat(state.Select(pair => pair.Value)))));

    private static string ToJson(IEnumerable<KeyValuePair<string, string>> state)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text, Compact))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in state) writer.WriteString(key, value);
            writer.WriteEndObject();
        }

        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    /// <summary>What each scheme of the season pays, for rewards that the server works out.</summary>
    private IEnumerable<KeyValuePair<string, string>> Payouts()
    {
        if (!dataManager.HasData<IContentData>(contentId) || AutomatedIncome.CurrentSeason(this, dataManager) is not { } season) yield break;

        foreach (var scheme in season.businessSeasonDatas)
            if (TryGetPayout(season.id, scheme.businessId, out var payout))
                yield return new($"{contentId}.{scheme.businessId}.payoutPerSecond", Text(payout));
    }

    /// <summary>A scheme without a payout must not keep the rest of the state from the server.</summary>
    private bool TryGetPayout(string seasonId, string schemeId, out double payout)
    {
        try
        {
            payout = economy.GetPayout(seasonId, schemeId, true);
            return true;
        }
        catch (Exception exception)
        {
            Tessaro.Core.Debug.LogError($"The payout of {schemeId} is left out of the state sent: {exception.Message}");
            payout = 0;
            return false;
        }
    }
}
