/*
 * Checks which parts of the screen are open at a given state of the season. Read turns a few lines
 * of markup into a condition set bound to the game's player, records and currencies. Tests then
 * change the season by buying, claiming or giving money and ask the conditions again, either as a
 * set or one by one.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class CorralConditionTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    /// <summary>
    /// One goal, met by buying the scheme that the conditions name.
    /// </summary>
    private readonly TestSeason game = new(new BuySpecificBusinessGoalData("Goal1", "FiveBeers", TestSeason.Cans, []));

    [Fact]
    public void A_later_condition_goes_first_and_without_any_everything_is_open()
    {
        // Both conditions want exactly zero goals completed, and the second wants the scheme
        // bought as well. At first only the first one is met.
        var set = Read(
            """
            <condition numGoalsCompletedMin="0" numGoalsCompletedMax="0" revealedSchemeIds="VantorScheme1"/>
            <condition schemesMustBePurchased="VantorScheme1" numGoalsCompletedMin="0" numGoalsCompletedMax="0" revealedSchemeIds="VantorScheme2"/>
            """
        );

        Assert.True(set.LastConditionMetOrDefault(game.Season)!.IsRevealed("VantorScheme1"));

        // Now both are met, and the later one decides.
        game.Scheme.Buy();
        Assert.True(set.LastConditionMetOrDefault(game.Season)!.IsRevealed("VantorScheme2"));

        // One completed goal lies outside both ranges, so no condition is left, which callers get
        // as null.
        game.Season.ClaimGoal(game.Goal);
        Assert.Null(set.LastConditionMetOrDefault(game.Season));
    }

    /// <summary>
    /// With no goal completed, the gang cards open in the range that starts at 1, so one goal is
    /// missing. Null means that no number of goals opens the part.
    /// </summary>
    [Theory]
    [InlineData("NAVBAR_GangCards", 1)]
    [InlineData("NAVBAR_Store", null)] // only a condition of the whole season keeps it closed
    public void The_next_goals_say_when_a_part_opens(string id, int? goals) =>
        Assert.Equal(
            goals,
            Read(
                    """
                    <condition numGoalsCompletedMin="0" numGoalsCompletedMax="0"/>
                    <condition numGoalsCompletedMin="1" numGoalsCompletedMax="99" enableNavCardsGang="true"/>
                    """
                )
                .CountGoalsUntilRevealed(id, game.Season)
        );

    /// <summary>
    /// A condition without requirements is met. The season is in playthrough 0, with no scheme
    /// bought, so asking for playthrough 2 or for the scheme fails.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("""playthrough="2" """, false)]
    [InlineData("""playthrough="0" """, true)]
    [InlineData("""numGoalsCompletedMin="5" """, true)] // half a range is none
    [InlineData("""schemesMustBePurchased="VantorScheme1" """, false)]
    public void Every_requirement_counts(string requirement, bool isMet) =>
        Assert.Equal(isMet, Read($"<condition {requirement}/>").conditions[0].IsConditionMet(game.Season));

    [Fact]
    public void Money_must_be_there()
    {
        var condition = Read("""<condition><minCurrencyAmount currencyId="Currency2" amount="5"/></condition>""").conditions[0];

        Assert.False(condition.IsConditionMet(game.Season));
        // Exactly the 5 that are asked for are enough.
        game.Give(TestSeason.Beer, 5);
        Assert.True(condition.IsConditionMet(game.Season));
    }

    /// <summary>
    /// Goals are listed by their bare id but asked for with "MASKGOAL_" in front. Store categories
    /// work the other way round: the list names the hidden ones, and others are open.
    /// </summary>
    [Theory]
    [InlineData("NAVBAR", true)]
    [InlineData("NAVBAR_Max", false)]
    [InlineData("CURRENCYBARBEER", true)]
    [InlineData("CURRENCYBARCRYSTALS", false)]
    [InlineData("MASKGOAL_Goal8", true)]
    [InlineData("MASKGOAL_Goal9", false)]
    [InlineData("StoreCategory1", true)]
    [InlineData("StoreCategory2", false)]
    public void Parts_are_revealed_by_their_ids(string id, bool isRevealed) =>
        Assert.Equal(
            isRevealed,
            Read("""<condition revealNavBar="true" revealedGoalIds="Goal8" hiddenStoreCategories="StoreCategory2"/>""")
                .conditions[0]
                .IsRevealed(id)
        );

    /// <summary>
    /// The two switches open goals and schemes that no list names, but leave the navigation and
    /// currency bars closed.
    /// </summary>
    [Theory]
    [InlineData("MASKGOAL_Goal9", true)]
    [InlineData("VantorScheme3", true)]
    [InlineData("NAVBAR", false)]
    [InlineData("CURRENCYBARCRYSTALS", false)]
    public void All_goals_and_schemes_can_be_revealed_at_once(string id, bool isRevealed) =>
        Assert.Equal(
            isRevealed,
            Read("""<condition revealAllGoals="true" revealAllSchemes="true"/>""").conditions[0].IsRevealed(id)
        );

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Wraps the conditions in their root element, so callers write only what matters to them.
    /// </summary>
    private CorralConditionSetData Read(string conditions)
    {
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        // Added as ".xml" but found as ".asset": the library matches the two.
        library.Add("Assets/Set.xml", $"<CorralConditionSetData>{conditions}</CorralConditionSetData>");
        var set = library.Find<CorralConditionSetDataAsset>("Assets/Set.asset")!.data;
        // Conditions on money, goals and schemes are asked only after this binding to the game.
        set.Init(game.Player, game.Records, game.Currencies);
        return set;
    }
}
