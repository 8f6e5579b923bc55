/*
 * Checks how content chooses its season, how playthroughs are counted per slot and how offers and
 * seasons survive saving. The first tests build ContentData and ContentSavedData by hand from
 * short texts, which Numbers and a split turn into arrays. The offer tests go through Load, which
 * reads a fresh state from a given save. The last two play whole seasons in a TestSeason and end
 * them with BeginAscend.
 */
namespace Vantor.Tests;

public class ContentTests
{
    /// <summary>
    /// The season with the highest start not above the completed count is played, so 2 completed
    /// gives B, which starts at 1. Below the lowest start the first season serves. When two share a
    /// start, the first plays at that count and the second after it.
    /// </summary>
    [Theory]
    [InlineData("0:A 1:B 3:C", 0, "A")]
    [InlineData("0:A 1:B 3:C", 2, "B")]
    [InlineData("0:A 1:B 3:C", 10, "C")]
    [InlineData("2:A 5:B", 1, "A")]
    [InlineData("1:A 1:B", 2, "B")]
    [InlineData("1:A 1:B", 1, "A")]
    public void A_slot_plays_the_season_of_its_playthrough(string pairs, int completed, string expected)
    {
        // Each pair is one digit, a colon and the id, so a start of 10 or more can't be written
        // this way.
        var slot = new PlaythroughData([.. pairs.Split(' ').Select(pair => new PlaythroughSeasonPair(pair[0] - '0', pair[2..]))]);
        var content = new ContentData("C", [slot], SeasonPlaythroughStyle.Sequential, [], new(), new());

        Assert.Equal(expected, content.GetSeasonDataId(0, new(false, [completed], 0)));
        Assert.Null(content.GetSeasonDataId(1, new(false, [completed], 0)));
    }

    /// <summary>
    /// The finished slot is counted first, then the index moves on. After the last slot a looping
    /// content returns to 0 and a sequential one goes to -1, where nothing more is counted.
    /// </summary>
    [Theory]
    [InlineData(SeasonPlaythroughStyle.LoopingSequential, "0 0 0", 0, "1 0 0", 1)]
    [InlineData(SeasonPlaythroughStyle.LoopingSequential, "1 1 0", 2, "1 1 1", 0)]
    [InlineData(SeasonPlaythroughStyle.Sequential, "1 1 0", 2, "1 1 1", -1)]
    [InlineData(SeasonPlaythroughStyle.Sequential, "1 1 1", -1, "1 1 1", -1)]
    public void A_completed_slot_leads_to_the_next(SeasonPlaythroughStyle style, string before, int slot, string after, int next)
    {
        // The three slots are null entries; only their number matters for this step.
        var content = new ContentData("C", new PlaythroughData[3], style, [], new(), new());
        var saved = new ContentSavedData(true, Numbers(before), slot);

        saved.IncrementPlaythrough(content);

        Assert.Equal(next, saved.currentSeasonIndex);
        Assert.Equal(Numbers(after), saved.playthroughAmounts);
    }

    /// <summary>
    /// The results fit one less than the lowest of the other slots, but not below 0: 2 and 2 give
    /// 1, 3 and 1 give 0. A slot that already stands higher, such as 4, keeps its count.
    /// </summary>
    [Theory]
    [InlineData("1 0 0", 1, 0)]
    [InlineData("2 2 0", 2, 1)]
    [InlineData("3 1 0", 2, 0)]
    [InlineData("0 0 0", 2, 0)]
    [InlineData("4 4 4", 2, 4)]
    public void A_slot_that_opens_late_starts_a_little_below_the_others(string amounts, int slot, int expected)
    {
        var saved = new ContentSavedData(true, Numbers(amounts), slot);
        saved.SetNewSeasonPlaythrough();
        Assert.Equal(expected, saved.playthroughAmounts[slot]);
    }

    [Fact]
    public void An_offer_with_an_end_date_ends_then_also_without_a_start_date_and_when_it_comes_back()
    {
        var saved = Load(new VantorGameSave());
        var offer = new NonPremiumOfferData
        {
            id = "Product1",
            startTime = -1,
            endTime = 900,
            duration = 60,
        };
        // The offer's times are in seconds and the clock in milliseconds, so the end at 900 is
        // 900,000. The duration alone would give 1,000 + 60,000. The second run checks that a
        // reactivated offer keeps to the same end.
        for (var run = 0; run < 2; run++)
        {
            saved.ActivateOffer(offer, 1000);
            Assert.Equal(900_000, saved.GetOfferSavedData(offer.id)!.expiry);
            saved.DeactivateOffer(offer, 2000);
        }
    }

    [Fact]
    public void An_offer_comes_back_after_a_restart_and_is_listed_once()
    {
        var save = new VantorGameSave();
        var offer = new NonPremiumOfferData
        {
            id = "Product1",
            maxActivations = 3,
            duration = 60,
        };
        var saved = Load(save);
        saved.ActivateOffer(offer, 1000);
        saved.DeactivateOffer(offer, 2000);
        saved.Save("Main", save);

        var later = Load(save);
        // The second activation counts on from the saved one, and the expiry is 5,000 + 60,000
        // from the new start. Assert.Single guards against a second entry for the same offer.
        later.ActivateOffer(offer, 5000);

        var state = Assert.Single(later.offerSavedDatas);
        Assert.Equal((0, 2, 65_000), (state.purchaseCount, state.activationCount, state.expiry));
    }

    [Fact]
    public void An_offer_that_never_appeared_leaves_nothing_in_the_save()
    {
        var save = new VantorGameSave();
        Load(save).Save("Main", save);
        Assert.DoesNotContain(save.GetIterator(), pair => pair.Key.Contains("Product1"));
    }

    [Fact]
    public void A_season_ends_with_its_rewards_and_the_next_one_begins_with_its_own_money()
    {
        var game = new TestSeason(new BuySpecificBusinessGoalData("G", "FiveBeers", TestSeason.Cans, []));
        // The season is given something to lose: cans, a bought and automated scheme, a claimed
        // goal and a viewed plotpoint. All of this is checked again after the ascension.
        game.Give(TestSeason.SchemeCard, 1);
        game.Give(TestSeason.GangCard, 1);
        game.Scheme.Buy();
        game.Scheme.Automate();
        game.Season.ClaimGoal(game.Goal);
        game.Player.SetPlotpointAsViewed("Episode1Seq2");

        game.Season.BeginAscend();

        Assert.Equal("Episode2", game.Season.seasonData.id);
        // One gang card was given above and is kept; the second came as a reward.
        Assert.Equal((50, 10, 2), (game.Amount(TestSeason.Cash), game.Amount(TestSeason.Beer), game.Amount(TestSeason.GangCard)));
        Assert.Equal(
            (0, false, BusinessStateType.WaitToBuy),
            (game.Scheme.businessSavedData.progression, game.Scheme.businessSavedData.isAutomated, game.Scheme.businessStateType)
        );
        Assert.False(game.Player.HasPlotpointBeenViewed("Episode1Seq2"));

        // The second end leads back to the first season, with the playthrough raised to 1 and the
        // goal unclaimed at its first step.
        game.Season.BeginAscend();
        Assert.Equal(("Episode1", 1), (game.Season.seasonData.id, game.Content.currentPlaythrough));
        Assert.Equal((0, false), (game.Goal.goalSequenceSavedData.goalIndex, game.Goal.canClaim));
    }

    [Fact]
    public void After_the_last_season_the_content_goes_on_without_one()
    {
        var game = new TestSeason(SeasonPlaythroughStyle.Sequential);
        var ended = 0;
        game.Content.onAscensionEnd += () => ended++;

        game.Season.BeginAscend();
        // The open calls are answered between the two ascensions, so only what the second one
        // sends is left for the check at the end.
        AnswerAll(game.Server);
        game.Season.BeginAscend();

        game.Player.ForceSave();
        Assert.Equal((2, null, -1), (ended, game.Content.currentSeason, game.Content.currentPlaythrough));
        // The searched text begins inside the key, without its opening quote, so it matches
        // whatever stands before that name.
        Assert.Contains("totalSeasonsCompleted\":\"2", game.Player.GetUserDeltaData().userDeltaJson);

        AnswerAll(game.Server);
        Assert.False(game.Queue.HasUnsentActions, "The server never hears of the last fire.");
    }

    private static void AnswerAll(TestServer server)
    {
        // An answer can let the queue send its next call, so the open calls are counted anew after
        // each one.
        while (server.OpenCalls > 0)
            server.Answer("""{"results":{}}""");
    }

    private static int[] Numbers(string text) => [.. text.Split(' ').Select(int.Parse)];

    private static VantorContentSavedData Load(VantorGameSave save)
    {
        // Each load starts from the same constructor values with Product1 listed, so any
        // difference between two loads comes from the save.
        var saved = new VantorContentSavedData(false, [0], 0, 0, 0, [], ["Product1"], 0);
        saved.Load("Main", save);
        return saved;
    }
}
