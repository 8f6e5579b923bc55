using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Server;

/// <summary>
/// What the server has rolled for a player's crates in this session. The game draws from it by itself, sometimes long before
/// it claims, and tells later what came out: that can be anything rolled for the slots, but only once.
/// </summary>
internal sealed class RolledCrates(Notes crates)
{
    /// <summary>An honest claim is explained by the first results. The rest is for odd ones, and could take minutes.</summary>
    private const int MostAttempts = 10_000;

    /// <summary>An honest game claims nearly all of a bag before it asks for the next; one that only asks loses its oldest results.</summary>
    private const int MostResultsInSlot = 150;

    /// <summary>The game adds up the same income in its own order.</summary>
    private const double IncomeRounding = 1 + 1e-9;

    private static readonly JsonSerializerOptions Form = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    public void Add(string crateId, RewardResult[][] slots)
    {
        var kept = Read(crateId);
        Write(
            crateId,
            [
                .. slots.Select(
                    (results, slot) =>
                        (kept.ElementAtOrDefault(slot) ?? [])
                            .Concat(results.Select(Rolled.Of))
                            .TakeLast(MostResultsInSlot)
                            .ToList()
                ),
            ]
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
        if (slots.Length == 0)
            return [];

        var attemptsLeft = MostAttempts;
        var drawn = Explain(slots, claimed, mostOf, ref attemptsLeft)
            ?? [.. slots.Select(slot => Next(slot, canHave)).OfType<Drawn>()];
        foreach (var (slot, rolled, _) in drawn)
            slot.RemoveAt(slot.LastIndexOf(rolled));
        Write(crateId, slots);
        return [.. drawn.Select(result => result.Rolled.ToResult() with { amount = result.Paid })];
    }

    /// <summary>A game that starts has no bags.</summary>
    public void Clear() => crates.Clear();

    /// <summary>Finds results that add up to the claimed amounts, at most one in each slot.</summary>
    private static List<Drawn>? Explain(
        ReadOnlySpan<List<Rolled>> slots,
        Dictionary<string, double> claimed,
        Func<RewardResult, double> mostOf,
        ref int attemptsLeft
    )
    {
        if (claimed.Count == 0)
            return [];
        if (claimed.Count > slots.Length || attemptsLeft-- <= 0) // a slot pays one currency
            return null;

        foreach (var rolled in NewestFirst(slots[0]).Distinct())
        {
            if (!claimed.TryGetValue(rolled.Id, out var open) || open <= 0)
                continue;

            var paid = rolled.IsDynamic ? PaidByIncome(open, mostOf(rolled.ToResult())) : rolled.Amount;
            if (paid > open)
                continue;

            var rest = new Dictionary<string, double>(claimed) { [rolled.Id] = open - paid };
            if (paid == open)
                rest.Remove(rolled.Id);
            if (Explain(slots[1..], rest, mostOf, ref attemptsLeft) is { } others)
                return [new(slots[0], rolled, paid), .. others];
        }

        return Explain(slots[1..], claimed, mostOf, ref attemptsLeft); // the slot may have had nothing for the player
    }

    private static double PaidByIncome(double open, double most) => open <= most * IncomeRounding ? open : most;

    private static Drawn? Next(List<Rolled> slot, Func<RewardResult, bool> canHave) =>
        NewestFirst(slot).FirstOrDefault(rolled => canHave(rolled.ToResult())) is { } next ? new(slot, next, next.Amount) : null;

    private static IEnumerable<Rolled> NewestFirst(IEnumerable<Rolled> slot) => slot.Reverse();

    private List<Rolled>[] Read(string crateId) =>
        crates[crateId] is { } text ? JsonSerializer.Deserialize<List<Rolled>[]>(text, Form)! : [];

    private void Write(string crateId, List<Rolled>[] slots) => crates[crateId] = JsonSerializer.Serialize(slots, Form);

    private sealed record Drawn(List<Rolled> Slot, Rolled Rolled, double Paid);

    private sealed record Rolled(string Id, double Amount, bool IsDynamic, bool AllowsLocked, double Seconds)
    {
        public static Rolled Of(RewardResult result) =>
            new(result.currencyId, result.amount, result.isDynamic, result.allowAsRandomReward, result.secondsOfPayout);

        public RewardResult ToResult() => new(Id, Amount, 0, IsDynamic, AllowsLocked, Seconds);
    }
}
