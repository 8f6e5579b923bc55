using System.Globalization;
using System.Text.Json;

namespace Vantor.Server.Tests;

public sealed class CrateRowTests : IDisposable
{
    private const string Sack = "Sack";

    private readonly ChangedGame game = new();
    private readonly VantorCurrencyManager currencies = new();
    private readonly Random random = new(1);

    public CrateRowTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Bags and claims come late, claims also in the wrong order, and a new card comes while the game still draws from the bags before.
    /// All five slots hold the same.
    /// </summary>
    [Fact]
    public void An_honest_game_is_paid_what_it_drew()
    {
        const int Crates = 500;
        game.WithPlayer(player => player.Owed.Add(Owed.Crate(Sack), Crates));
        var bag = new DiceBag(Ask(drawn: 0));
        var (reply, claims) = ((JsonElement?)null, new List<Dictionary<string, double>>());
        for (var crate = 0; crate < Crates; crate++)
        {
            if (crate == 100)
                GiveCard("Currency102");
            if (reply is null && (bag.NeedsRefill || random.Next(5) == 0))
                reply = Ask(bag.Drawn);
            if (reply is { } late && (bag.NeedsRefill || random.Next(4) == 0))
            {
                bag.RefillDiceBag(late);
                reply = null;
            }

            var results = bag.PopRewardsFromBag(currencies, isCardStore: true);
            Assert.Equal(5, results.Count);
            claims.Insert(random.Next(Math.Max(0, claims.Count - 1), claims.Count + 1), Sum(results));
            while (claims.Count > random.Next(4))
            {
                Claim(claims[0]);
                claims.RemoveAt(0);
            }
        }
    }

    /// <summary>The game's bag may be older than a card. A changed game would pretend that for good, to be spared the card.</summary>
    [Fact]
    public void A_card_that_is_no_longer_new_comes_out_of_the_crates()
    {
        const int Crates = 40;
        game.WithPlayer(player => player.Owed.Add(Owed.Crate(Sack), Crates));
        GiveCard("Currency102");
        for (var crate = 0; crate < Crates; crate++)
            Send(NextWithout("Currency102"));
        Assert.InRange(AmountOf("Currency102"), 10, 100);
    }

    [Fact]
    public void A_new_start_brings_no_other_luck()
    {
        var first = Ask(drawn: 0).ToString();
        game.Call("service/resetUser", []);
        game.SignIn();
        game.Begin("VantorContent1");
        Assert.Equal(first, Ask(drawn: 0).ToString());
    }

    /// <summary>What the next crate would pay if the player lacked the card.</summary>
    private Dictionary<string, double> NextWithout(string cardId)
    {
        var server = game.Server.Features;
        var records = server.Content.GetRecords("VantorContent1", "Episode1");
        var roller = new CrateRoller(records, card => card.id != cardId);
        Dictionary<string, double> next = [];
        game.WithPlayer(player =>
        {
            var row = new CrateRow(server, player, records.GetData<VantorGachaRewardData>(Sack));
            next = Sum(row.FillBag(0, roller).Openings[0].OfType<RewardResult>());
        });
        return next;
    }

    private JsonElement Ask(long drawn)
    {
        var fields = new Dictionary<string, string>
        {
            ["rewardId"] = Sack,
            ["episodeId"] = "Episode1",
            ["drawn"] = $"{drawn}",
        };
        return JsonElement.Parse(game.Call("gacha/getDiceBag", fields).ToJsonString());
    }

    private void Claim(Dictionary<string, double> drawn)
    {
        var before = drawn.ToDictionary(line => line.Key, line => AmountOf(line.Key));
        Send(drawn);
        Assert.Equal(drawn, drawn.ToDictionary(line => line.Key, line => AmountOf(line.Key) - before[line.Key]));
    }

    private void Send(Dictionary<string, double> drawn)
    {
        var rewards = drawn.ToDictionary(line => line.Key, line => new { delta = line.Value });
        game.Do([ChangedGame.Action("OpenVantorGachaAction", new { gachaId = Sack, rewards })]);
    }

    private void GiveCard(string id)
    {
        game.WithPlayer(player => player.Inbox.Send(MessageQueueType.credit, "", new Dictionary<string, double> { [id] = 1 }));
        game.Do([ChangedGame.Action("ClaimMessageQueueAction", new { messageId = 1, skipRewards = false })]);
        Assert.Equal(1, AmountOf(id));
    }

    private double AmountOf(string id) =>
        double.Parse(game[$"{id}.amount"] ?? game[$"VantorContent1.{id}.amount"] ?? "0", CultureInfo.InvariantCulture);

    private static Dictionary<string, double> Sum(IEnumerable<RewardResult> results) =>
        results.GroupBy(result => result.currencyId, result => result.amount).ToDictionary(same => same.Key, same => same.Sum());
}
