using System.Globalization;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Messages to a player. Each comes with every reply until the game says that it was claimed.</summary>
public sealed class Inbox(Notes messages)
{
    /// <summary>How many were ever sent.</summary>
    public int Count => messages.Texts.Count;

    /// <param name="text">what the player reads</param>
    /// <param name="amounts">what it brings, by currency</param>
    /// <param name="extra">the offer that it delivers, or the crate that the amounts came out of</param>
    public void Send(
        MessageQueueType type,
        string text,
        IReadOnlyDictionary<string, double>? amounts = null,
        JsonObject? extra = null
    )
    {
        var items = new JsonObject();
        foreach (var (currencyId, amount) in amounts ?? new Dictionary<string, double>())
            items[currencyId] = amount.ToString(CultureInfo.InvariantCulture); // the game takes only texts

        var message = new JsonObject
        {
            ["type"] = $"{type}",
            ["message"] = text,
            ["items"] = items.Count > 0 ? new JsonObject { ["Currency"] = items } : [],
        };
        if (extra is not null)
            message["extraData"] = extra;
        messages[NewId()] = message.ToJsonString();
    }

    internal void AddTo(JsonObject reply)
    {
        var waiting = new JsonObject();
        foreach (var (id, text) in messages.Texts.Where(message => message.Value.Length > 0))
            waiting[id] = JsonNode.Parse(text);
        if (waiting.Count > 0)
            reply["messages"] = waiting;
    }

    /// <returns>The product id of the offer that an unclaimed message delivers, if any.</returns>
    internal string? OfferOf(int id) =>
        messages[id.ToString(CultureInfo.InvariantCulture)] is { Length: > 0 } text
        && JsonNode.Parse(text)!["extraData"]?["productDataId"] is { } number
            ? $"Product{number}"
            : null;

    /// <returns>What the message brings; nothing if it was claimed before.</returns>
    internal Dictionary<string, double> Claim(int id)
    {
        var key = id.ToString(CultureInfo.InvariantCulture);
        if (messages[key] is not { Length: > 0 } text)
            return [];

        messages[key] = "";
        var message = JsonNode.Parse(text)!;
        return
            (string?)message["type"] == nameof(MessageQueueType.global) || message["items"]!["Currency"] is not JsonObject items
            ? []
            : items.ToDictionary(item => item.Key, item => double.Parse((string)item.Value!, CultureInfo.InvariantCulture));
    }

    /// <summary>Never one that was used: the game remembers which it has shown.</summary>
    private string NewId() =>
        (messages.Texts.Keys.Select(id => int.Parse(id, CultureInfo.InvariantCulture)).DefaultIfEmpty(0).Max() + 1).ToString(
            CultureInfo.InvariantCulture
        );
}
