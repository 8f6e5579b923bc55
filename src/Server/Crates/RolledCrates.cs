using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Server;

/// <summary>
/// What the server has rolled for a player's crates. The game draws from its bags by itself, sometimes long before it claims, and
/// tells later what came out: that must have been next in a bag. What it has seen and not claimed comes again, also after a new
/// sign-in, so a changed game can't choose what its crates pay.
/// </summary>
internal sealed class RolledCrates(Notes crates)
{
    private const int ResultsInBag = 10;

    /// <summary>
    /// The game draws from the last bag that has reached it. On a bad line that is none of the latest, and its claims come later still.
    /// </summary>
    private const int MostBags = 8;

    /// <summary>A result that was drawn may never be claimed, or after the next one.</summary>
    private const int ResultsInReach = 2;

    /// <summary>In place of a bag's number: the game has lost this result, and gets it again by the same dice.</summary>
    private const int TakenBack = -1;

    /// <summary>The game adds up the same income in its own order.</summary>
    private const double IncomeRounding = 1 + 1e-9;

    private static readonly JsonSerializerOptions Form = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    /// <summary>Fills a bag with what comes again, and only then with new results.</summary>
    /// <param name="crateId">the crate's reward</param>
    /// <param name="slots">how many the crate has</param>
    /// <param name="throwDice">never gives 0</param>
    /// <param name="read">what dice mean for a slot; null where the player can get nothing, as in an alley's crate at the fair</param>
    /// <returns>the results for each slot. The game draws the last ones first.</returns>
    public RewardResult[][] FillBag(string crateId, int slots, Func<int> throwDice, Func<int, int, RewardResult?> read)
    {
        var kept = Read(crateId);
        var bags = BagsOf(kept);
        if (bags.Length == MostBags)
            kept = TakeBack(kept, bags[0]);

        var bag = bags.LastOrDefault() + 1;
        var filled = Enumerable.Range(0, slots).Select(number => Fill(number, kept.ElementAtOrDefault(number) ?? [])).ToArray();
        Write(crateId, filled);
        return Array.ConvertAll(filled, slot => InBag(slot, bag).Select(rolled => rolled.ToResult()).Reverse().ToArray());

        List<Rolled> Fill(int number, List<Rolled> slot)
        {
            var again = slot.FindAll(rolled => rolled.Bag == TakenBack);
            var dice = again.TakeLast(ResultsInBag).Select(rolled => rolled.Dice).ToList();
            while (dice.Count < ResultsInBag)
                dice.Insert(0, throwDice());
            return
            [
                .. again.SkipLast(ResultsInBag),
                .. slot.FindAll(rolled => rolled.Bag != TakenBack),
                .. dice.Select(thrown =>
                    read(number, thrown) is { } result ? Rolled.Of(result, thrown, bag) : Rolled.Again(thrown)
                ),
            ];
        }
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
        var bags = BagsOf(slots);
        var explanations = bags.Select(bag => Explain(slots, claimed, mostOf, slot => InReach(slot, bag)))
            .OfType<List<Drawn>>()
            .ToArray();
        var drawn = explanations.FirstOrDefault()
            ?? Explain(slots, claimed, mostOf, slot => bags.SelectMany(bag => InReach(slot, bag)))
            ?? [.. slots.Select(slot => Next(slot, canHave)).OfType<Drawn>()];
        if (drawn.Count == 0)
            return [];

        // The game may as well have drawn the same from a later bag. Then it goes on there.
        foreach (var (slot, rolled, _) in explanations.Skip(1).SelectMany(other => other))
            slot[slot.IndexOf(rolled)] = rolled with { MayBeDrawn = true };
        foreach (var (slot, rolled, _) in drawn)
            slot.Remove(rolled);
        var current = drawn.Max(result => result.Rolled.Bag); // the game has this one or a later one, and none before
        Write(crateId, TakeBack(slots, current - 1));
        return [.. drawn.Select(result => result.Rolled.ToResult() with { amount = result.Paid })];
    }

    /// <summary>A game that starts, or begins another content, has no bags.</summary>
    public void TakeBackAll()
    {
        foreach (var crateId in crates.Texts.Keys.ToArray())
            Write(crateId, TakeBack(Read(crateId), int.MaxValue));
    }

    /// <summary>Older servers kept no dice: what they rolled can be claimed, but doesn't come again.</summary>
    private static List<Rolled>[] TakeBack(List<Rolled>[] slots, int lastBag) =>
        Array.ConvertAll<List<Rolled>, List<Rolled>>(slots, slot =>
            [
                .. slot.Where(rolled => rolled.Bag <= lastBag && rolled.Dice != 0).Select(rolled => Rolled.Again(rolled.Dice)),
                .. slot.Where(rolled => rolled.Bag > lastBag),
            ]
        );

    /// <summary>Those that the game may have, from the first to the latest.</summary>
    private static int[] BagsOf(List<Rolled>[] slots) =>
        [.. slots.SelectMany(slot => slot.Select(rolled => rolled.Bag)).Distinct().Except([TakenBack]).Order()];

    /// <summary>In the order in which the game draws them.</summary>
    private static IEnumerable<Rolled> InBag(List<Rolled> slot, int bag) =>
        Enumerable.Reverse(slot).Where(rolled => rolled.Bag == bag);

    /// <summary>What the game may claim from a bag, the likeliest result first.</summary>
    private static IEnumerable<Rolled> InReach(List<Rolled> slot, int bag)
    {
        var inBag = InBag(slot, bag).ToLookup(rolled => rolled.MayBeDrawn);
        return inBag[false].Take(ResultsInReach).Concat(inBag[true]);
    }

    /// <summary>Finds results that add up to the claimed amounts, at most one in each slot.</summary>
    private static List<Drawn>? Explain(
        ReadOnlySpan<List<Rolled>> slots,
        Dictionary<string, double> claimed,
        Func<RewardResult, double> mostOf,
        Func<List<Rolled>, IEnumerable<Rolled>> inReach
    )
    {
        if (claimed.Count == 0)
            return [];
        if (claimed.Count > slots.Length) // a slot pays one currency
            return null;

        foreach (var rolled in inReach(slots[0]).DistinctBy(rolled => (rolled.Id, rolled.Amount)))
        {
            if (!claimed.TryGetValue(rolled.Id, out var open) || open <= 0)
                continue;

            var paid = rolled.IsDynamic ? PaidByIncome(open, mostOf(rolled.ToResult())) : rolled.Amount;
            if (paid > open)
                continue;

            var rest = new Dictionary<string, double>(claimed) { [rolled.Id] = open - paid };
            if (paid == open)
                rest.Remove(rolled.Id);
            if (Explain(slots[1..], rest, mostOf, inReach) is { } others)
                return [new(slots[0], rolled, paid), .. others];
        }

        return Explain(slots[1..], claimed, mostOf, inReach); // the slot may have had nothing for the player
    }

    private static double PaidByIncome(double open, double most) => open <= most * IncomeRounding ? open : most;

    private static Drawn? Next(List<Rolled> slot, Func<RewardResult, bool> canHave) =>
        slot.FindLast(rolled => rolled.Bag != TakenBack && canHave(rolled.ToResult())) is { } next
            ? new(slot, next, next.Amount)
            : null;

    private List<Rolled>[] Read(string crateId) =>
        crates[crateId] is { } text ? JsonSerializer.Deserialize<List<Rolled>[]>(text, Form)! : [];

    private void Write(string crateId, List<Rolled>[] slots) => crates[crateId] = JsonSerializer.Serialize(slots, Form);

    private sealed record Drawn(List<Rolled> Slot, Rolled Rolled, double Paid);

    private sealed record Rolled(string Id, double Amount, bool IsDynamic, bool AllowsLocked, double Seconds, int Dice, int Bag)
    {
        /// <summary>It explained a claim that was paid with the same result of an earlier bag.</summary>
        public bool MayBeDrawn { get; init; }

        public static Rolled Of(RewardResult result, int dice, int bag) =>
            new(
                result.currencyId,
                result.amount,
                result.isDynamic,
                result.allowAsRandomReward,
                result.secondsOfPayout,
                dice,
                bag
            );

        public static Rolled Again(int dice) => new("", 0, false, false, 0, dice, TakenBack);

        public RewardResult ToResult() => new(Id, Amount, 0, IsDynamic, AllowsLocked, Seconds);
    }
}
