using System.Text.Json;

namespace Vantor.Server;

/// <summary>
/// What the server has rolled for a player's crates. The game draws from it by itself and tells later what came out: that can
/// be anything rolled for the slots, but only once.
/// </summary>
internal sealed class RolledCrates(Records crates)
{
    /// <summary>An honest claim is explained by the first results. The rest is for odd ones, and could take minutes.</summary>
    private const int MostAttempts = 10_000;

    private static readonly JsonSerializerOptions Form = new() { IncludeFields = true };

    /// <summary>Keeps new results for each slot, and what is left of the last ones: a draw from those may be on its way.</summary>
    public void Add(string crateId, RewardResult[][] slots)
    {
        var last = Read(crateId);
        Write(
            crateId,
            [.. slots.Select((results, number) => new Slot([.. results], last.ElementAtOrDefault(number)?.Newest ?? []))]
        );
    }

    /// <summary>The results of a draw that paid the claimed amounts. If none can have paid them: what the next draw pays.</summary>
    /// <param name="crateId">the crate's reward</param>
    /// <param name="claimed">amounts by currency</param>
    /// <param name="mostOf">what a result that follows the income pays at most</param>
    /// <param name="canHave">whether the player can get a result</param>
    public RewardResult[] Draw(
        string crateId,
        Dictionary<string, double> claimed,
        Func<RewardResult, double> mostOf,
        Func<RewardResult, bool> canHave
    )
    {
        var slots = Read(crateId);
        var attemptsLeft = MostAttempts;
        var drawn = Explain(slots, claimed, mostOf, ref attemptsLeft)
            ?? [.. slots.Select(slot => slot.Next(canHave)).OfType<Draft>()];
        foreach (var (slot, rolled, _) in drawn)
            slot.Remove(rolled);
        Write(crateId, slots);
        return [.. drawn.Select(result => result.Rolled with { amount = result.Paid })];
    }

    private static List<Draft>? Explain(
        ReadOnlySpan<Slot> slots,
        Dictionary<string, double> claimed,
        Func<RewardResult, double> mostOf,
        ref int attemptsLeft
    )
    {
        if (claimed.Count == 0)
            return [];
        if (slots.IsEmpty || attemptsLeft-- <= 0)
            return null;

        foreach (var rolled in slots[0].All)
        {
            if (!claimed.TryGetValue(rolled.currencyId, out var open))
                continue;

            var paid = rolled.isDynamic ? Math.Min(open, mostOf(rolled)) : rolled.amount;
            if (paid > open)
                continue;

            var rest = new Dictionary<string, double>(claimed) { [rolled.currencyId] = open - paid };
            if (paid == open)
                rest.Remove(rolled.currencyId);
            if (Explain(slots[1..], rest, mostOf, ref attemptsLeft) is { } others)
                return [new(slots[0], rolled, paid), .. others];
        }

        return Explain(slots[1..], claimed, mostOf, ref attemptsLeft); // the slot may have had nothing for the player
    }

    private Slot[] Read(string crateId) => crates[crateId] is { } text ? JsonSerializer.Deserialize<Slot[]>(text, Form)! : [];

    private void Write(string crateId, Slot[] slots) => crates[crateId] = JsonSerializer.Serialize(slots, Form);

    private sealed record Draft(Slot Slot, RewardResult Rolled, double Paid);

    /// <summary>The last result comes first.</summary>
    private sealed record Slot(List<RewardResult> Newest, List<RewardResult> Older)
    {
        public IEnumerable<RewardResult> All => Newest.AsEnumerable().Reverse().Concat(Older.AsEnumerable().Reverse());

        public Draft? Next(Func<RewardResult, bool> canHave) =>
            All.Where(canHave).Select(rolled => new Draft(this, rolled, rolled.amount)).FirstOrDefault();

        public void Remove(RewardResult rolled)
        {
            if (!Newest.Remove(rolled))
                Older.Remove(rolled);
        }
    }
}
