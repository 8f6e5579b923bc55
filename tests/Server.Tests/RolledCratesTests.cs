/*
 * Simulates a game that draws crates from bags rolled by RolledCrates and claims them late, and
 * checks that a claim is paid exactly as drawn. FillBag rolls a bag and turns it into crates, the
 * loop decides which bags arrive, and Claim hands a drawn crate back.
 */
namespace Vantor.Server.Tests;

public sealed class RolledCratesTests
{
    private const string Crate = "Crate";

    private readonly RolledCrates crates = new(new Notes("crate"));
    /// <summary>
    /// The fixed seed repeats the same course in each run on the same runtime.
    /// </summary>
    private readonly Random random = new(1);

    /// <summary>Replies get lost, claims come after the next bag was rolled, and many bags hold the same.</summary>
    [Fact]
    public void An_honest_game_is_paid_what_it_drew_from_whichever_bag_has_reached_it()
    {
        var (held, missed) = (FillBag(), 0);
        var claims = new Queue<RewardResult[]>();
        for (var crate = 0; crate < 1000; crate++)
        {
            if (held.Count == 0 || random.Next(3) == 0)
            {
                var bag = FillBag();
                // The bag has been rolled in any case; a lost one leaves the game with its old
                // crates. At most four are lost in a row, and an empty hand always gets the new
                // one.
                var arrives = held.Count == 0 || missed == 4 || random.Next(2) == 0;
                (held, missed) = arrives ? (bag, 0) : (held, missed + 1);
            }

            claims.Enqueue(held.Pop());
            // The limit is drawn anew at each turn, and at most two claims stay waiting.
            while (claims.Count > random.Next(3))
            {
                var drawn = claims.Dequeue();
                Assert.Equal(drawn, Claim(drawn));
            }
        }
    }

    private Stack<RewardResult[]> FillBag()
    {
        var slots = crates.FillBag(
            Crate,
            slots: 3,
            () => random.Next(1, int.MaxValue),
            (slot, dice) => new($"Currency{slot}", dice % 4 + 1, 0, false, false, 0)
        );
        // Slots come as columns and crates are rows: row 0 takes the first result of each slot.
        // The stack gives out the last row first.
        return new(Enumerable.Range(0, slots[0].Length).Select(row => Array.ConvertAll(slots, slot => slot[row])));
    }

    private RewardResult[] Claim(RewardResult[] drawn) =>
        crates.Draw(Crate, drawn.ToDictionary(result => result.currencyId, result => result.amount), _ => 0, _ => true);
}
