/*
 * Checks crates from the bag of drawn items up to the requests that refill it. Some tests fill a
 * DiceBag directly from JSON and pop rewards from it. The others go through TestSeason, where a
 * crate sends its requests to a test server, and each Answer or Fail settles an open call. The
 * season's start leaves one call open, which has to be answered before a bag's reply can be given.
 */
using System.Text.Json;

namespace Vantor.Tests;

public class CrateTests
{
    /// <summary>
    /// Bags refer to these entries by position: 0 is one Currency2, 1 is the card that can't be
    /// paid, and 2 is three of Currency301.
    /// </summary>
    private const string Results = """
        [{"currencyId":"Currency2","amount":1},{"currencyId":"Currency101","amount":2},{"currencyId":"Currency301","amount":3,"allowAsRandomReward":true}]
        """;

    private readonly TestSeason game = new();

    /// <summary>The last item of a bag comes first; Currency101 is a card that the player doesn't have.</summary>
    [Theory]
    [InlineData("[0,2]", "Currency301 3")]
    [InlineData("[0,1,1]", "Currency2 1")]
    [InlineData("[1,1]", RewardResult.NO_REWARD_PLACEHOLDER + " 0")]
    [InlineData("[0,7,-1]", "Currency2 1")]
    [InlineData("[]", RewardResult.NO_REWARD_PLACEHOLDER + " 0")]
    public void A_slot_pays_the_first_thing_that_the_player_can_get(string items, string expected)
    {
        // In [0,1,1] both cards at the end are passed over and index 0 pays Currency2. In [0,7,-1]
        // the indices 7 and -1 lie outside the map and are passed over in the same way. When
        // nothing is left, the slot still gives a result: the placeholder with amount 0.
        var bag = Fill($$$"""{"rewardId":"Crate","itemsInBag":{{{items}}},"indexItemMap":{{{Results}}}}""");
        var result = Assert.Single(bag.PopRewardsFromBag(game.Currencies));
        Assert.Equal(expected, $"{result.currencyId} {result.amount}");
    }

    [Fact]
    public void Slots_are_numbered_without_gaps_and_a_dry_one_asks_for_more()
    {
        var slot = $$$"""{"itemsInBag":[0,0],"indexItemMap":{{{Results}}}}""";
        // Slot 3 comes after a gap and is not read, so the bag has the slots 0 and 1 with two
        // items each. The first pop leaves one item in each, the second empties them, and then the
        // bag needs a refill.
        var bag = Fill($$$"""{"rewardId":"Crate","0":{{{slot}}},"1":{{{slot}}},"3":{{{slot}}}}""");

        Assert.Equal([0, 1], bag.PopRewardsFromBag(game.Currencies).Select(result => result.slotRef));
        Assert.False(bag.NeedsRefill);
        bag.PopRewardsFromBag(game.Currencies);
        Assert.True(bag.NeedsRefill);
    }

    [Fact]
    public void An_opened_crate_pays_and_a_bag_that_runs_dry_is_filled_while_the_player_waits()
    {
        var crate = (VantorGachaReward)game.Rewards.GetReward("Crate");
        var paid = new List<RewardResult>();

        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        crate.Claim(paid.AddRange);
        // This reply has no items, so the bag stays dry and nothing can be paid yet.
        game.Server.Answer("""{"dicebag":{"rewardId":"Crate"}}""");
        crate.Claim(paid.AddRange);
        crate.Claim(paid.AddRange);
        Assert.Empty(paid);
        game.Server.Answer($$$"""{"dicebag":{"rewardId":"Crate","itemsInBag":[0,2],"indexItemMap":{{{Results}}}}}""");

        // The waiting claims are paid from the end of the bag: index 2 gives the amount 3, then
        // index 0 gives 1.
        Assert.Equal([3, 1], paid.Select(result => result.amount));
        Assert.Equal((1, 3), (game.Amount(TestSeason.Beer), game.Amount(TestSeason.GangCard)));
    }

    [Fact]
    public void A_new_card_has_its_chance_in_the_next_crate()
    {
        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        game.Rewards.LoadContent(game.Content);
        game.Server.Answer($$$"""{"dicebag":{"rewardId":"Crate","itemsInBag":[0],"indexItemMap":{{{Results}}}}}""");

        // The bag still holds an item here. Getting the new card is what makes the crate ask
        // again, and the request goes out after the server has confirmed the save.
        game.Give(TestSeason.SchemeCard, 1);
        game.Scheme.Buy();
        game.Queue.ForceProcessQueue(null);
        game.Server.Answer("""{"results":{}}"""); // the server knows the card

        Assert.Equal("Crate", game.Server.Sent["rewardId"]);
    }

    /// <summary>The next season's crate goes on behind what was drawn: the server may not have heard of that yet.</summary>
    [Fact]
    public void A_crate_keeps_its_bag_as_long_as_its_season_lasts()
    {
        var crate = (VantorGachaReward)game.Rewards.GetReward("Crate");
        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        game.Rewards.LoadContent(game.Content);
        // Loading the same content again must keep the crate object, and with it the bag and the
        // count of drawn items.
        Assert.Same(crate, game.Rewards.GetReward("Crate"));
        game.Server.Answer($$$"""{"dicebag":{"rewardId":"Crate","first":7,"itemsInBag":[0,0,0],"indexItemMap":{{{Results}}}}}""");
        crate.Claim();

        // Another record under the same id stands for the next season and makes a new crate. Its
        // request takes over the count: the bag began at 7 and one claim was drawn, so 8 is sent.
        game.Records.RemoveData<IRewardData>("Crate");
        game.Records.AddData<IRewardData>("Crate", new VantorGachaRewardData("Crate", "", [], false, [], []));
        game.Rewards.LoadContent(game.Content);
        Assert.NotSame(crate, game.Rewards.GetReward("Crate"));
        Assert.Equal("8", game.Server.Sent["drawn"]);
    }

    [Fact]
    public void What_was_drawn_while_a_bag_was_on_its_way_is_not_drawn_again()
    {
        var bag = Fill($$$"""{"rewardId":"Crate","first":4,"itemsInBag":[0,0,0],"indexItemMap":{{{Results}}}}""");
        // Read before the pop, as a request sent at that moment would carry it. The reply
        // therefore starts one item too early: its last item, index 0, is the one already drawn
        // and is dropped, and index 2 pays the amount 3.
        var drawn = bag.Drawn;
        bag.PopRewardsFromBag(game.Currencies);
        bag.RefillDiceBag(
            JsonElement.Parse(
                $$$"""{"dicebag":{"rewardId":"Crate","first":{{{drawn}}},"itemsInBag":[2,0],"indexItemMap":{{{Results}}}}}"""
            )
        );
        Assert.Equal(3, Assert.Single(bag.PopRewardsFromBag(game.Currencies)).amount);
    }

    [Fact]
    public void A_reply_without_slots_leaves_the_bag_as_it_is()
    {
        var bag = Fill($$$"""{"rewardId":"Crate","itemsInBag":[0],"indexItemMap":{{{Results}}}}""");
        var withoutSlots = JsonElement.Parse("""{"dicebag":{"rewardId":"Crate"}}""");

        Assert.False(bag.RefillDiceBag(withoutSlots));
        Assert.Equal(TestSeason.Beer, Assert.Single(bag.PopRewardsFromBag(game.Currencies)).currencyId);
        // The bag is empty now, and a reply without slots must not hide that it needs a refill.
        bag.RefillDiceBag(withoutSlots);
        Assert.True(bag.NeedsRefill);
    }

    [Fact]
    public void A_bag_that_the_server_keeps_refusing_is_not_asked_for_after_every_save()
    {
        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        ((VantorGachaReward)game.Rewards.GetReward("Crate")).RequestNewDiceBag();
        game.Server.Fail();
        game.Scheme.Buy();

        // Begins at 1 for the refused request above. The inner loop refuses and counts whatever is
        // still open once the save is answered, so 3 in the end means that six saves led to just
        // two more requests.
        var requests = 1;
        for (var save = 0; save < 6; save++)
        {
            game.Scheme.IncrementProgression(1);
            game.Queue.ForceProcessQueue(null);
            game.Server.Answer("""{"results":{}}""");
            for (; game.Server.OpenCalls > 0; requests++)
                game.Server.Fail();
        }

        Assert.Equal(3, requests);
    }

    [Fact]
    public void A_crate_that_went_with_its_content_asks_for_no_bag()
    {
        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        ((VantorGachaReward)game.Rewards.GetReward("Crate")).RequestNewBagOnResponse();
        game.Scheme.Buy();
        game.Queue.ForceProcessQueue(null);
        // The request was put off until the save's answer; cleaning up before that answer must
        // cancel it.
        game.Rewards.Cleanup();

        game.Server.Answer("""{"results":{}}""");

        Assert.Equal(0, game.Server.OpenCalls);
    }

    /// <summary>The first slot's seed is 513 times the token, the second's 514 times. The locked card has no weight.</summary>
    [Theory]
    [InlineData(1, "", "AGangCard AGangCard")]
    [InlineData(2, "", "FiveBeers AGangCard")]
    [InlineData(3, "", "AGangCard FiveBeers")]
    [InlineData(5, "FiveBeers", "AGangCard AGangCard")]
    public void A_local_roll_follows_from_its_token(long token, string unwanted, string expected)
    {
        // Of the unlocked items AGangCard weighs 90 and FiveBeers 3, so FiveBeers has 3 chances in
        // 93. Both slots share the items but have their own seeds, which is why one token can give
        // two different cards.
        GachaItem[] items = [new("AGangCard", 90, false), new("FiveBeers", 3, false), new("AGangCard", 2, true)];
        var crate = new VantorGachaRewardData("Roll", "", [new(items), new(items)], false, [], []);

        // The last argument decides which rewards may be rolled. Without FiveBeers just AGangCard
        // is left, so token 5 gives it in both slots.
        var rolled = crate.GetGachaItems(token, game.Rewards, game.Currencies, reward => reward.id != unwanted);

        Assert.Equal(expected, string.Join(' ', rolled.Select(item => item.rewardId)));
    }

    /// <summary>
    /// Wraps the contents as a server reply does, under the key dicebag.
    /// </summary>
    private static DiceBag Fill(string contents) => new(JsonElement.Parse($$$"""{"dicebag":{{{contents}}}}"""));
}
