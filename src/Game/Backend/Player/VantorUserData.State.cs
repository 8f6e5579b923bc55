using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The state that each batch carries to the game server.</summary>
public sealed partial class VantorUserData
{
    public const int MAX_KEY_VALUE_QUEUE_CHARACTER_SIZE = 5500;

    /// <summary>What the server neither gets nor checks.</summary>
    public static readonly IReadOnlySet<string> CHECKSUM_BLACKLIST = new HashSet<string> { "seedToken" };

    private readonly Queue<StateLine[]> sentStates = [];

    /// <param name="logChecksum">Has no effect.</param>
    public UserDeltaData GetUserDeltaData(bool logChecksum = false)
    {
        // Most values are the same as in the last batch, and so are their lines.
        StateLine[] state =
        [
            .. gameSave
                .SortedValues.Where(static pair => !CHECKSUM_BLACKLIST.Contains(pair.Key))
                .Select(static pair => pair.Value.Line ??= StateLine.Of(pair.Key, pair.Value.Text)),
        ];
        sentStates.Enqueue(state);
        return new(Checksum(state), ToJson(state.Concat(Payouts())));
    }

    /// <summary>The server has accepted the oldest batch, so its state won't be needed for a report.</summary>
    public void ForgetEarliestKeyValueCache() => sentStates.TryDequeue(out _);

    /// <summary>The state of the oldest batch not asked for yet, in pieces that analytics can take.</summary>
    public List<string> GetEarliestKeyValueCache()
    {
        var lines = sentStates
            .Dequeue()
            .Where(static line => line.Key != "sessionKey")
            .Select(static line => $"{line.Key}: {line.Text}|");
        return [.. string.Concat(lines).Chunk(MAX_KEY_VALUE_QUEUE_CHARACTER_SIZE).Select(static piece => new string(piece))];
    }

    private static string Checksum(StateLine[] state) =>
        Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(string.Concat(state.Select(static line => line.Text)))));

    /// <summary>The text is large: it is made in one go.</summary>
    private static string ToJson(IEnumerable<StateLine> state)
    {
        string[] members = [.. state.Select(static line => line.Json)];
        if (members.Length == 0)
            return "{}";

        members[0] = "{" + members[0];
        members[^1] += "}";
        return string.Join(',', members);
    }

    /// <summary>What each scheme of the season pays, for rewards that the server works out.</summary>
    private IEnumerable<StateLine> Payouts()
    {
        if (!dataManager.HasData<IContentData>(contentId) || AutomatedIncome.CurrentSeason(this, dataManager) is not { } season)
            yield break;

        foreach (var scheme in season.businessSeasonDatas)
            if (TryGetPayout(season.id, scheme.businessId, out var payout))
                yield return StateLine.Of($"{contentId}.{scheme.businessId}.payoutPerSecond", payout);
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
            Log.Error($"The payout of {schemeId} is left out of the state sent: {exception.Message}");
            payout = 0;
            return false;
        }
    }
}
