using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>What crates pay. The player begins with 20 beer.</summary>
public sealed class CrateTests : IDisposable
{
    private const string Beer = "Currency2.amount";

    private readonly ChangedGame game = new();

    public CrateTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_crate_pays_what_was_rolled_for_it_and_each_result_once()
    {
        var beers = Roll("Chest");
        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest"), beers.Length));
        var has = 20.0;
        foreach (var beer in beers)
        {
            has += beer;
            Assert.Null(CorrectionOf(has, Opening("Chest", beer)));
        }

        Assert.Equal(-1000, CorrectionOf(has + 1000, Opening("Chest", 1000)));
    }

    /// <summary>It opens every four hours; whatever the game says of the time, the server has a clock.</summary>
    [Theory]
    [InlineData(0, 4, true)]
    [InlineData(0, 3.99, true)]
    [InlineData(0, 3.9, false)]
    [InlineData(-24, 1, false)]
    [InlineData(0, 0, false)]
    public void A_free_crate_pays_again_only_after_a_while(double firstStamp, double hoursBetween, bool pays)
    {
        var beers = Roll("Lunch");
        Assert.Null(CorrectionOf(20 + beers[0], FreeCrateAt(firstStamp, beers[0])));

        game.Time = ChangedGame.Start.AddHours(hoursBetween);
        var correction = CorrectionOf(20 + beers[0] + beers[1], FreeCrateAt(hoursBetween, beers[1]));
        Assert.Equal(pays ? null : -beers[1], correction);
    }

    [Fact]
    public void Only_an_item_that_allows_it_pays_a_card_before_its_first_copy()
    {
        using var newcomer = new ChangedGame();
        Assert.Contains("Currency102", Contents("Crate"));
        Assert.Equal(["Currency2"], Contents("Sack"));
        newcomer.Begin("VantorContent1");
        Assert.Equal(["Currency101", "Currency2"], Contents("Sack"));

        string[] Contents(string crate) =>
            [.. BagOf(newcomer, crate).Select(result => (string)result!["currencyId"]!).Distinct().Order()];
    }

    [Fact]
    public void A_crate_can_pay_any_card_of_a_rarity()
    {
        var records = game.Server.Features.Content.GetRecords("VantorContent1", "Episode1");
        records.AddData("Any", new VantorRarityCurrencyRewardData("Any", "Rarity1", 2, 2, ""));
        var paid = new CrateRoller(records, _ => true).Roll(new([new("Any", 1, false)]), dice: 1);
        Assert.Equal(("Rarity1", 2), (records.GetData<VantorCurrencyData>(paid!.Value.currencyId).rarityId, paid.Value.amount));
    }

    [Fact]
    public void A_crate_pays_only_as_often_as_it_is_owed()
    {
        var rolled = Roll("Chest");
        Open("Chest", rolled[0]);
        Assert.Equal(20, game.Number(Beer));

        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", rolled[1]);
        Open("Chest", rolled[2]);
        Assert.Equal(20 + rolled[1], game.Number(Beer));
    }

    /// <summary>The free crate comes every four hours. A sleeping device sends late what was done before and between its sleeps.</summary>
    [Theory]
    [InlineData(10, "0, 5", 2)]
    [InlineData(10, "0, 5, 10", 3)]
    [InlineData(168, "4, 8, 12, 16, 20, 24, 28, 32, 168", 3)]
    public void A_week_away_brings_no_week_of_free_crates(double arrival, string hours, int paid)
    {
        var rolled = Roll("Lunch");
        double[] opened = [.. hours.Split(", ").Select(double.Parse)];
        game.Time = ChangedGame.Start.AddHours(arrival);
        for (var batch = 0; batch < 2; batch++)
            game.Do([.. opened.Select((hour, i) => FreeCrateAt(hour, rolled[i]))]);

        game.WithPlayer(player => Assert.EndsWith($" {paid + 1}", player.Notes("crateRow")["Lunch"]));
    }

    [Fact]
    public void A_free_crate_that_was_ready_opens_after_the_clock_was_set_back()
    {
        var rolled = Roll("Lunch");
        game.Time = ChangedGame.Start.AddHours(24);
        game.Do([FreeCrateAt(24, rolled[0])]);
        game.Time = ChangedGame.Start.AddHours(30);
        game.Do("Wait 1");
        var beer = game.Number(Beer);

        game.Time = ChangedGame.Start.AddHours(22);
        game.Do([FreeCrateAt(22, rolled[1])]);
        Assert.Equal(beer + rolled[1], game.Number(Beer));
    }

    /// <summary>By the clock as it is then, the crates before lie in the future.</summary>
    [Fact]
    public void A_free_crate_from_before_a_sleep_counts_though_the_clock_was_set_back()
    {
        var rolled = Roll("Lunch");
        OpenOn(day: 10, rolled[0]);
        OpenOn(day: 11, rolled[1]);
        game.SteadyTime = TimeSpan.FromHours(1);
        game.Time = ChangedGame.Start.AddDays(5);
        game.Begin("VantorContent1");
        game.Time = ChangedGame.Start.AddDays(5.3);
        game.Do("Wait 1");
        var beer = game.Number(Beer);

        game.Time = ChangedGame.Start.AddDays(6);
        game.Do([FreeCrateAt(hour: 5.5 * 24, rolled[2])]);
        Assert.Equal(beer + rolled[2], game.Number(Beer));

        void OpenOn(double day, double beer)
        {
            game.Time = ChangedGame.Start.AddDays(day);
            game.Do([FreeCrateAt(day * 24, beer)]);
        }
    }

    /// <summary>A tutorial that was closed before its crate was opened begins again, and hands it out again.</summary>
    [Fact]
    public void The_tutorial_s_crate_pays_once_however_often_the_game_starts()
    {
        var has = new List<double>();
        for (var start = 0; start < 4; start++)
        {
            var told = game.Begin("VantorContent1");
            has.Add(
                told.Where(entry => entry.Key.EndsWith(".amount", StringComparison.Ordinal)).Sum(entry => (double)entry.Value!)
            );
            Roll("Crate");
            Open("Crate", 3);
        }

        Assert.True(has[1] > has[0]);
        Assert.Equal([has[1], has[1]], has[2..]);
    }

    [Fact]
    public void A_result_that_was_drawn_ahead_outlasts_the_next_bags()
    {
        var drawn = Roll("Chest")[0];
        for (var refill = 0; refill < 5; refill++)
            Roll("Chest");

        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", drawn);
        Assert.Equal(20 + drawn, game.Number(Beer));
    }

    /// <summary>It asks for bag after bag, starts anew in between, always claims the best that it has seen. Each life has a luck of its own.</summary>
    [Fact]
    public void A_changed_game_that_chooses_its_crates_gets_no_more_than_others()
    {
        const int Lives = 50,
            Crates = 5;
        var beer = 0.0;
        for (var life = 0; life < Lives; life++)
        {
            game.WithPlayer(player =>
            {
                player.Notes("fact")["crateSeed"] = $"{life}";
                player.Owed.Add(Owed.Crate("Chest"), Crates);
            });
            for (var crate = 0; crate < Crates; crate++)
            {
                Open("Chest", Enumerable.Range(0, 8).Max(_ => Roll("Chest")[..2].Max()));
                if (crate % 3 == 2)
                    game.SignIn();
            }

            beer += game.Number(Beer);
            game.Call("service/resetUser", []);
            game.SignIn();
            game.Begin("VantorContent1");
        }

        Assert.InRange(beer / Lives / Crates, 400_000, 650_000); // a chest holds up to a million
    }

    [Fact]
    public void A_game_that_ends_before_it_claims_gets_the_same_results_again()
    {
        var rolled = Roll("Chest");
        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", rolled[0]);
        game.SignIn();
        Assert.Equal(rolled[1..], Roll("Chest")[..9]);
        Assert.Equal(rolled[1..], Roll("Chest", "VantorContent2")[..9]); // also where the player can get other cards
    }

    [Fact]
    public void A_card_that_raises_the_bonus_counts_for_its_own_crate()
    {
        game.Begin("VantorContent2");
        game.Do("BeginSeasonAction");
        var beer = Roll("Picnic", "VantorContent2")[0] + 15;
        var rewards = new { Currency2 = new { delta = beer }, Currency302 = new { delta = 1 } };
        game.Do([ChangedGame.Action("OpenVantorGachaAction", new { gachaId = "Picnic", rewards })]);
        Assert.Equal(40 + beer, game.Number(Beer));
    }

    /// <summary>The amounts of beer in the crate's next bag, in the order in which the game draws them.</summary>
    private double[] Roll(string crateId, string contentId = "VantorContent1") =>
        [
            .. BagOf(game, crateId, contentId)
                .Reverse()
                .Where(result => (string)result!["currencyId"]! == "Currency2")
                .Select(result => (double)result!["amount"]!),
        ];

    /// <summary>What the first slot of the crate pays.</summary>
    private static JsonArray BagOf(ChangedGame game, string crateId, string contentId = "VantorContent1")
    {
        var fields = new Dictionary<string, string>
        {
            ["rewardId"] = crateId,
            ["episodeId"] = "Episode1",
            ["contentId"] = contentId,
        };
        return game.Call("gacha/getDiceBag", fields)["dicebag"]!["0"]!["indexItemMap"]!.AsArray();
    }

    private void Open(string crateId, double beer) => game.Do([Opening(crateId, beer)]);

    /// <returns>What the server corrects of the beer that the game says it has after the opening.</returns>
    private double? CorrectionOf(double beer, JsonNode opening) =>
        (double?)game.Do([opening], $$"""{"{{Beer}}":"{{beer}}"}""")["overflow"]![Beer]?["delta"];

    private static JsonNode FreeCrateAt(double hour, double beer) => Opening("Lunch", beer, hour);

    private static JsonNode Opening(string gachaId, double beer, double hour = 0) =>
        ChangedGame.Action(
            "OpenVantorGachaAction",
            new
            {
                gachaId,
                timestamp = UnixTime.ToMilliseconds(ChangedGame.Start.AddHours(hour)),
                rewards = new { Currency2 = new { delta = beer } },
            }
        );
}
