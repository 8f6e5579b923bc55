/*
 * Builds a playable season in its constructor and gives tests short ways into it. The player's
 * record and the action queue come first, then the data records, then the content that is created
 * from all of them and loaded. Records refer to one another by id, so an id changed in one place
 * has to change wherever it is named. Tests then act through Give, Take, Scheme and Goal, and
 * everything works on the same player, queue and currencies.
 */
namespace Vantor.Tests;

/// <summary>
/// The whole model without a stage, on a content of two short episodes with two schemes each: the player's record, the action
/// queue and the running content are the game's own, the server answers when the test says so.
/// </summary>
internal sealed class TestSeason : TestModel
{
    public const string Cash = "Currency1";
    public const string Beer = "Currency2";
    public const string SchemeCard = "Currency101";
    public const string GangCard = "Currency301";
    public const string Cans = "VantorScheme1";
    public const string Bikes = "VantorScheme2";

    public const string ContentId = "VantorContent1";

    /// <summary>
    /// Plays at once, in the looping style; the goals passed here become the goals of the first
    /// episode.
    /// </summary>
    public TestSeason(params IGoalData[] goals)
        : this(SeasonPlaythroughStyle.LoopingSequential, goals) { }

    public TestSeason(SeasonPlaythroughStyle style, params IGoalData[] goals)
        : this(style, true, goals) { }

    /// <param name="isPlaying">false leaves it to the test to load the content</param>
    public TestSeason(SeasonPlaythroughStyle style, bool isPlaying, params IGoalData[] goals)
        : base(new TestClock())
    {
        Player = new VantorUserData(Server, new VantorGameSave(), Economy, Records);
        Queue = new BackendActionManager(Server, Timer, 5);
        // The records have to be in before the content is looked up by its id and its saved data
        // is read below.
        AddRecords(style, goals);

        Player.contentId = ContentId;
        // The queue is loaded with the player after the player has been told which content it is
        // in.
        Queue.Load(Player, null);
        LoadServices(Player, Queue);

        // Without playing, the content field stays null, so Season, Goal and Scheme fail until the
        // test has loaded a content by itself and works with that one.
        if (!isPlaying)
            return;

        // The saved data comes from the same player that is handed in, so what the content changes
        // in it can be read back through Player.
        content = (VantorContent)
            Records
                .GetData<IContentData>(ContentId)
                .CreateContent(
                    Player,
                    Files,
                    Rewards,
                    Currencies,
                    Economy,
                    Records,
                    Queue,
                    Timer,
                    Difficulty,
                    (ContentSavedData)Player.GetSavedData<IContentData>(ContentId, Records)
                );
        content.LoadContent();
    }

    private readonly VantorContent? content;

    public VantorUserData Player { get; }

    public BackendActionManager Queue { get; }

    public TestFiles Files { get; } = new();

    public VantorContent Content => content!;

    /// <summary>
    /// Each read makes a new holder, but the services in it are the same objects the season itself
    /// runs on.
    /// </summary>
    public GameServices Services =>
        new()
        {
            timerService = Timer,
            dataManager = Records,
            contentManager = Files,
            backendManager = Server,
            actionManager = Queue,
            userData = Player,
            economy = Economy,
            currencyManager = Currencies,
            rewardManager = Rewards,
            difficultyManager = Difficulty,
        };

    public Episode Season => Content.currentEpisode!;

    /// <summary>
    /// Needs a test that passed at least one goal, and an episode that has goals: the second one
    /// has none.
    /// </summary>
    public IGoal Goal => Season.goals[0]!;

    /// <summary>
    /// Looked up in the current episode at each read, so after a change of episode it gives that
    /// episode's scheme.
    /// </summary>
    public VantorScheme Scheme => (VantorScheme)Season.GetBusiness(Cans);

    public double Amount(string currencyId) => Currencies.GetCurrencyAmount(currencyId);

    public void Give(string currencyId, double amount) => Currencies.AddCurrencyAmount(currencyId, amount);

    public void Take(string currencyId, double amount) => Currencies.RemoveCurrencyAmount(currencyId, amount);

    /// <summary>
    /// Both schemes cost 10 Cash to buy and 20 to automate, and pay out in Cash too, so one
    /// currency is enough to play them.
    /// </summary>
    private static VantorBusinessBalanceData Balance(string id) =>
        new()
        {
            id = id,
            costToBuy = 10,
            buyCurrencyId = Cash,
            costToAutomate = 20,
            automateCurrencyId = Cash,
            basePayout = 4,
            payoutCurrencyId = Cash,
            baseProgressionCost = 1,
            progressionCurrencyId = Cash,
            rampingCoefficient = 1.01,
            baseSpeed = 2,
        };

    /// <summary>
    /// The upgrades ask for 1, 2 and 3 Beer. Four modifier values go with these three upgrades, one
    /// for the card before any upgrade and one after each.
    /// </summary>
    private static VantorCurrencyData Card(string id, VantorCurrencyType type) =>
        new()
        {
            id = id,
            rarityId = "Rarity1",
            isActive = true,
            currencyType = type,
            upgradeLevelDatas =
            [
                .. Enumerable.Range(1, 3).Select(level => new UpgradeLevelData([new UpgradeRequirement(Beer, level)])),
            ],
            modifierDatas =
            [
                new ModifierData(true, "", Vantor.Economy.CATEGORY_ASCENSION_POWER, ModifierType.Additive, [100, 200, 300, 400]),
            ],
        };

    /// <summary>
    /// Fills the records from the bottom up: currencies, rewards and breakpoints, then the schemes,
    /// the episodes and the content that name them.
    /// </summary>
    private void AddRecords(SeasonPlaythroughStyle style, IGoalData[] goals)
    {
        Add(new VantorSimpleCurrencyData { id = Cash });
        // Beer alone is marked as not specific to a content.
        Add(new VantorSimpleCurrencyData { id = Beer, isContentSpecific = false });
        Add(Card(SchemeCard, VantorCurrencyType.Scheme));
        Add(Card(GangCard, VantorCurrencyType.Gang));
        Add(new VantorCurrencyRewardData("FiveBeers", Beer, 5, 5, ""));
        Add(new VantorCurrencyRewardData("AGangCard", GangCard, 1, 1, ""));
        Add(new VantorGachaRewardData("Crate", "", [], false, [], []));
        Add(new VantorBreakpointData("At3", 3, "FiveBeers"));
        Add(new VantorBreakpointData("At6", 6, "FiveBeers"));
        Add(new VantorBreakpointSequenceData("Breakpoints", ["At3", "At6"]));
        Add(
            new VantorAscensionRewardData(
                "Fire",
                "",
                false,
                [],
                [new(0, ["FiveBeers"]), new(150, ["FiveBeers", "AGangCard"]), new(1000, [])]
            )
        );
        // The balance id is the scheme id with "Balance" behind it, as in "VantorScheme1Balance".
        // Episode puts the same name together, so both have to change as one.
        foreach (var id in new[] { Cans, Bikes })
        {
            Add(new VantorSchemeData { id = id });
            Add(Balance(id + "Balance"));
        }

        foreach (var goal in goals)
            Records.AddData(goal.id, goal);
        // Every goal gets a sequence of its own: two goals make two sequences of one goal each.
        // The start amounts of 1000 and 50 Cash tell the episodes apart.
        Add(Episode("Episode1", 1000, [.. goals.Select(goal => new GoalDataSequence([goal.id]))]));
        Add(Episode("Episode2", 50, []));
        Add(
            new VantorContentData(
                ContentId,
                [Slot("Episode1"), Slot("Episode2")],
                style,
                [],
                new(),
                "",
                "",
                "",
                "",
                [],
                [],
                new(),
                "",
                [],
                [],
                0,
                "",
                "",
                []
            )
        );
    }

    private static PlaythroughData Slot(string episodeId) => new([new(0, episodeId)]);

    /// <summary>
    /// Puts both schemes into the episode with shared breakpoints, so episodes differ only in id,
    /// start amount and goals.
    /// </summary>
    private static EpisodeData Episode(string id, double startAmount, GoalDataSequence[] goals) =>
        new(
            id,
            startAmount,
            Cash,
            [
                .. new[] { Cans, Bikes }.Select(scheme => new BusinessSeasonData
                {
                    businessId = scheme,
                    businessBalanceId = scheme + "Balance",
                    breakpointSequenceId = "Breakpoints",
                }),
            ],
            goals,
            0,
            "Fire",
            "",
            "",
            "",
            []
        );
}
