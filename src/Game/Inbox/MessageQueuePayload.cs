using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public enum MessageQueueItemType
{
    Currency = 0,
    Gacha = 1,
    Offer = 2,
}

/// <summary>Why the player gets a message. Servers write the names in any case.</summary>
public enum MessageQueueType
{
    /// <summary>A gift.</summary>
    credit = 0,

    /// <summary>An announcement to everybody; pays nothing.</summary>
    global = 1,

    /// <summary>Something bought outside the game.</summary>
    purchase = 2,
}

/// <summary>A message of the game server to the player, with what it brings.</summary>
public sealed class MessageQueuePayload
{
    /// <exception cref="Exception">The message lacks something, or holds what this game doesn't know.</exception>
    public MessageQueuePayload(int id, JsonElement jsonData)
    {
        this.id = id;
        type = ReadType(Require(jsonData, "type", "Item type is required"));
        message = Require(jsonData, "message", "Message is required");
        extraData = jsonData.TryGetObject(out var extra, "extraData") ? extra : null;
        if (jsonData.TryGetObject(out var given, "items"))
        {
            items = [.. given.SelectMany(static entry => ReadItems(entry.Key, entry.Value))];
            if (IsAnOffer())
                offer = new(extraData!["productDataId"].GetInt64().ToString(CultureInfo.InvariantCulture));
        }

        if (IsOfRewardType("gacha") && extraData!.TryGetValue("rewardId", out var rewardId))
            gacha = new(TextOf(rewardId));
    }

    public int id { get; }

    public MessageQueueType type { get; }

    public string message { get; }

    public IReadOnlyList<MessageQueueItem> items { get; } = [];

    public MessageQueueGachaItem? gacha { get; }

    public MessageQueueOfferItem? offer { get; }

    public IReadOnlyDictionary<string, JsonElement>? extraData { get; }

    public bool IsAnOffer() => IsOfRewardType("offer");

    /// <summary>
    /// The currencies and cards that claiming the message pays. An announcement pays nothing, whatever it lists. What the game
    /// no longer has is left out, so that it doesn't hold back the rest.
    /// </summary>
    public IEnumerable<MessageQueueCurrencyItem> GetGifts(ICurrencyManager currencies) =>
        type == MessageQueueType.global
            ? []
            : items.OfType<MessageQueueCurrencyItem>().Where(gift => currencies.HasCurrency(gift.currencyId));

    /// <summary>The crate that the message opens; null also for one that the game no longer has, whose contents are plain gifts.</summary>
    public MessageQueueGachaItem? GetCrate(VantorRewardManager rewards) =>
        gacha is { } crate && rewards.HasReward(crate.gachaId) ? crate : null;

    private bool IsOfRewardType(string name) =>
        extraData is not null
        && extraData.TryGetValue("rewardType", out var rewardType)
        && rewardType.TryGetString(out var text)
        && text == name;

    private static MessageQueueType ReadType(string name) =>
        Enum.TryParse<MessageQueueType>(name, ignoreCase: true, out var type) && Enum.IsDefined(type)
            ? type
            : throw new ArgumentException($"There is no message type '{name}'");

    private static string Require(JsonElement data, string key, string otherwise) =>
        data.TryGetProperty(key, out var value)
            ? TextOf(value)
            : throw new NotImplementedException($"[MessageQueuePayload] {otherwise}");

    private static string TextOf(JsonElement value) => value.GetString() ?? throw new FormatException("A text is null");

    private static IEnumerable<MessageQueueItem> ReadItems(string itemType, JsonElement entries)
    {
        if (itemType != nameof(MessageQueueItemType.Currency))
            throw new NotImplementedException("[MessageQueuePayload] Item type is not supported");

        foreach (var entry in entries.EnumerateObject())
            if (
                entry.Value.TryGetString(out var text)
                && double.TryParse(text, CultureInfo.InvariantCulture, out var amount)
                && double.IsFinite(amount)
            )
                yield return new MessageQueueCurrencyItem(entry.Name, amount);
    }
}

/// <summary>Something that a message brings.</summary>
public abstract record MessageQueueItem(MessageQueueItemType type);

/// <summary>A crate, by its reward's id.</summary>
public sealed record MessageQueueGachaItem(string gachaId) : MessageQueueItem(MessageQueueItemType.Gacha);

/// <summary>A bought offer; the offer's id is "Product" and this.</summary>
public sealed record MessageQueueOfferItem(string productId) : MessageQueueItem(MessageQueueItemType.Offer)
{
    public string offerId => $"Product{productId}";

    /// <summary>Counts the purchase whose goods the message brings.</summary>
    public void ClaimOffer(OfferManager offerManager)
    {
        if (offerManager.GetOffer(offerId) is { offerData.isPremium: true } offer)
            offer.PurchasePremium();
        else
            Log.Warning($"Unable to find Offer with id: {offerId}");
    }
}

public sealed record MessageQueueCurrencyItem(string currencyId, double amount) : MessageQueueItem(MessageQueueItemType.Currency);
