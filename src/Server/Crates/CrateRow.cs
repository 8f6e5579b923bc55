using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vantor.Server;

/// <summary>
/// What a player's crate pays, opening by opening: a row without end, which follows from a seed that only the server knows. The game
/// gets the next openings in a bag, the same ones however often it asks, and draws by itself. Each claim moves the player on by one.
/// </summary>
internal sealed class CrateRow
{
    private const int OpeningsInBag = 10;

    /// <summary>A new card counts in all bags after so many crates and other cards. Until then, the game may draw from an older bag.</summary>
    private const int MostRecent = 20;

    /// <summary>The game adds up the same income in its own order.</summary>
    private const double IncomeRounding = 1 + 1e-9;

    private readonly VantorGachaRewardData crate;
    private readonly Notes notes;
    private readonly string seed;

    public CrateRow(FeatureRegistry server, Player player, VantorGachaRewardData crate)
    {
        (this.crate, notes) = (crate, player.Notes("crateRow"));
        // Facts outlive a reset. Otherwise a player could begin anew until the first crate holds a wanted card.
        var facts = player.Notes("fact");
        seed = facts["crateSeed"] ??= notes["seed"]
            ?? server.Roll(random => random.NextInt64()).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The openings that can be claimed, by number. An honest game may claim two in the wrong order, or never claim one that it has
    /// drawn. That one stays the first, so a changed game gets rid of a single poor one at most.
    /// </summary>
    private (int First, int Second) InReach
    {
        get => notes[crate.id]?.Split(' ') is [var first, var second] ? (int.Parse(first), int.Parse(second)) : (0, 1);
        set => notes[crate.id] = $"{value.First} {value.Second}";
    }

    /// <summary>Crates pay a scheme's card only to those who have it, and the game's bag may be older than the card.</summary>
    public static void NoteNewCard(Player player, string cardId) => NoteRecent(player.Notes("crateRow"), cardId);

    /// <param name="drawn">How many openings the game has drawn. The server may not have heard of the last ones.</param>
    /// <returns>How many come before those in the bag, and what each slot pays in them: null where the player can get nothing.</returns>
    public (int Before, RewardResult?[][] Openings) FillBag(int drawn, CrateRoller roller)
    {
        var (first, second) = InReach;
        var claimed = second - 1;
        var before = Math.Clamp(drawn, claimed, claimed + OpeningsInBag);
        var openings = Enumerable.Range(before, OpeningsInBag).Select(place => place == claimed ? first : place);
        return (before, [.. openings.Select(opening => Roll(opening, roller))]);
    }

    /// <summary>Claims the opening that explains the claimed amounts. If there is none, the next one is paid.</summary>
    /// <param name="claimed">amounts by currency</param>
    public RewardResult[] Draw(Dictionary<string, double> claimed, SeasonReplay game)
    {
        if (claimed.Count == 0)
            return [];

        var (first, second) = InReach;
        var recent = RecentIn(notes);
        NoteRecent(notes, crate.id);
        foreach (var opening in new[] { first, second })
            for (var unknown = 0; unknown <= recent.Length; unknown++)
            {
                if (Explain(RollWithout(recent[^unknown..], opening), claimed, game) is not { } paid)
                    continue;

                InReach = (opening == first ? second : first, second + 1);
                return paid;
            }

        InReach = (second, second + 1);
        return RollWithout([], first);

        RewardResult[] RollWithout(string[] cards, int opening)
        {
            var roller = new CrateRoller(game.Records, card => game.Currencies.IsUnlocked(card.id) && !cards.Contains(card.id));
            return [.. Roll(opening, roller).OfType<RewardResult>()];
        }
    }

    /// <returns>What the results pay, if that is what was claimed. An amount that follows the income has only a limit.</returns>
    private static RewardResult[]? Explain(RewardResult[] results, Dictionary<string, double> claimed, SeasonReplay game)
    {
        var open = new Dictionary<string, double>(claimed);
        var paid = Array.ConvertAll([.. results.OrderBy(result => result.isDynamic)], Pay);
        return open.Values.All(left => left == 0) ? paid : null;

        RewardResult Pay(RewardResult result)
        {
            var left = open.GetValueOrDefault(result.currencyId);
            var amount = result.isDynamic ? Math.Clamp(left, 0, game.MostOf(result) * IncomeRounding) : result.amount;
            open[result.currencyId] = left - amount;
            return result with { amount = amount };
        }
    }

    /// <summary>The ids of the player's last new cards, with those of the crates that were claimed meanwhile.</summary>
    private static string[] RecentIn(Notes notes) => notes["newCards"]?.Split(' ') ?? [];

    private static void NoteRecent(Notes notes, string id) =>
        notes["newCards"] = string.Join(' ', RecentIn(notes).Append(id).TakeLast(MostRecent));

    private RewardResult?[] Roll(int opening, CrateRoller roller) =>
        [.. crate.gachaSlots.Select((slot, number) => roller.Roll(slot, DiceOf($"{crate.id} {opening} {number}")))];

    private int DiceOf(string draw) => BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes($"{seed} {draw}")));
}
