using System.Globalization;
using System.Text;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Results that the game server rolled in advance, a stack for each slot of a crate.</summary>
public sealed class DiceBag
{
    private readonly List<Slot> slots = [];

    /// <summary>How many results each slot will have paid when the bag is empty.</summary>
    private long end;

    /// <param name="reply">One without a bag or without slots leaves this one empty.</param>
    public DiceBag(JsonElement reply) => RefillDiceBag(reply);

    /// <summary>The server has never filled it.</summary>
    public bool isEmpty => slots.Count == 0;

    /// <summary>A slot has run dry.</summary>
    public bool NeedsRefill { get; private set; }

    /// <summary>The next draw takes the last result that the player can get.</summary>
    public bool WillNeedRefill { get; private set; }

    /// <summary>How many results each slot has paid, with this bag and those before.</summary>
    public long Drawn => end - slots.Select(slot => slot.Items.Count).DefaultIfEmpty().Max();

    public string rewardId { get; private set; } = "";

    public string episodeId { get; private set; } = "";

    public string contentId { get; private set; } = "";

    /// <summary>Locked cards are paid only where the crate says so.</summary>
    public static bool IsValidRewardResult(VantorCurrencyManager currencyManager, RewardResult result) =>
        result.allowAsRandomReward || currencyManager.IsUnlocked(result.currencyId);

    /// <summary>Replaces everything in the bag.</summary>
    /// <returns>False for a reply without a bag or without slots, which leaves this one as it is.</returns>
    public bool RefillDiceBag(JsonElement reply)
    {
        if (
            reply.ValueKind != JsonValueKind.Object
            || !reply.TryGetProperty("dicebag", out var bag)
            || !bag.TryGetString(out var id, "rewardId")
            || !SlotsOf(bag).Any()
        )
        {
            Log.Error("Bad DiceBag Data");
            return false;
        }

        rewardId = id;
        if (bag.TryGetString(out var episode, "episodeId"))
        {
            episodeId = episode;
            contentId = bag.TryGetString(out var content, "contentId") ? content : contentId;
        }

        var drawn = Drawn;
        var first = bag.TryGetNatural(out var told, "first") ? told : drawn; // older servers rolled new results for each bag
        slots.Clear();
        slots.AddRange(SlotsOf(bag).Select((slot, number) => ReadSlot(slot, number)));
        end = first + slots.Max(slot => slot.Items.Count);
        slots.ForEach(slot => slot.Skip(drawn - first)); // drawn while the reply was under way
        NeedsRefill = false;
        WillNeedRefill = false;
        return true;
    }

    /// <summary>One result for each slot; a placeholder where the slot holds nothing that the player can get.</summary>
    /// <param name="currencyManager">knows what the player can get</param>
    /// <param name="singleRewardResultToUpdate">a placeholder, to draw from its slot alone; the default draws from all</param>
    /// <param name="isCardStore">the card store sells locked cards too, and a dry slot sells nothing</param>
    public List<RewardResult> PopRewardsFromBag(
        VantorCurrencyManager currencyManager,
        RewardResult singleRewardResultToUpdate = default,
        bool isCardStore = false
    )
    {
        var isWhole = string.IsNullOrEmpty(singleRewardResultToUpdate.currencyId);
        var results = new List<RewardResult>();
        for (var number = 0; number < slots.Count; number++)
        {
            if (!isWhole && number != singleRewardResultToUpdate.slotRef)
                continue;

            if (!isCardStore)
                results.Add(Pop(number, currencyManager));
            else if (slots[number].Items.Count > 0)
                results.Add(slots[number].Pop());
        }

        NoteWhatIsLeft(currencyManager);
        return results;
    }

    public int AmountOfValidCardsRemaining(VantorCurrencyManager currencyManager) =>
        slots.Sum(slot => slot.Items.Count(item => IsValidRewardResult(currencyManager, slot.Results[item])));

    /// <summary>For debugging: what is left in each slot, and what comes next.</summary>
    public override string ToString()
    {
        var text = new StringBuilder($"[DiceBag] for RewardId: {rewardId}\n");
        if (episodeId.Length > 0 && contentId.Length > 0)
            text.Append($"EpisodeID: {episodeId}\nContentID: {contentId}\n");
        for (var number = 0; number < slots.Count; number++)
        {
            var (items, results) = slots[number];
            text.Append($"Gacha Slot: {number} with number of Items: {items.Count}");
            if (items.TryPeek(out var next))
                text.Append($" next item index: {next} with rewardId: {results[next].currencyId} amount: {results[next].amount}");
            text.Append("\n\n");
        }

        return text.ToString();
    }

    private static IEnumerable<JsonElement> SlotsOf(JsonElement bag)
    {
        if (IsSlot(bag))
            return [bag];

        return Enumerable
            .Range(0, int.MaxValue)
            .Select(number => bag.TryGetProperty(number.ToString(CultureInfo.InvariantCulture), out var slot) ? slot : default)
            .TakeWhile(IsSlot);
    }

    private static bool IsSlot(JsonElement data) =>
        data.ValueKind == JsonValueKind.Object
        && data.TryGetProperty("itemsInBag", out _)
        && data.TryGetProperty("indexItemMap", out _);

    private static Slot ReadSlot(JsonElement slot, int number)
    {
        var results = slot.TryGetArray(out var map, "indexItemMap") ? map.ConvertAll(result => ReadResult(result, number)) : [];
        var items = slot.TryGetArray(out var bag, "itemsInBag") ? bag : [];

        var known = new Stack<int>(items.Count);
        foreach (var item in items)
        {
            if (item.TryGetNatural(out var index) && index >= 0 && index < results.Count)
                known.Push((int)index);
            else
                Log.Error($"A dice bag holds item {item}, which its slot {number} doesn't describe. It is left out.");
        }

        return new(known, results);
    }

    private static RewardResult ReadResult(JsonElement result, int slot)
    {
        result.TryGetString(out var currencyId, "currencyId");
        result.TryGetBool(out var isDynamic, "isDynamic");
        result.TryGetBool(out var allowAsRandomReward, "allowAsRandomReward");
        return new(
            currencyId ?? "",
            ReadNumber(result, "amount"),
            slot,
            isDynamic,
            allowAsRandomReward,
            ReadNumber(result, "secondsOfPayout")
        );
    }

    private static double ReadNumber(JsonElement data, string key) =>
        data.TryGetReal(out var real, key) ? real
        : data.TryGetNatural(out var whole, key) ? whole
        : 0;

    private RewardResult Pop(int number, VantorCurrencyManager currencyManager)
    {
        var slot = slots[number];
        while (slot.Items.Count > 0)
        {
            var result = slot.Pop();
            if (IsValidRewardResult(currencyManager, result))
                return result;
        }

        return new(RewardResult.NO_REWARD_PLACEHOLDER, 0, number, false, false, 0);
    }

    private void NoteWhatIsLeft(VantorCurrencyManager currencyManager)
    {
        NeedsRefill |= slots.Any(slot => slot.Items.Count == 0);
        if (AmountOfValidCardsRemaining(currencyManager) != 1)
            return;

        Log.Info("[Dicebag] Only one item remaining...");
        WillNeedRefill = true;
    }

    private sealed record Slot(Stack<int> Items, List<RewardResult> Results)
    {
        public RewardResult Pop() => Results[Items.Pop()];

        public void Skip(long results)
        {
            for (; results > 0 && Items.Count > 0; results--)
                Items.Pop();
        }
    }
}
