/*
 * Builds a small playable model on top of TestModel: records first, then the services that read
 * them, then two schemes with their saved state. The player and the clock can be handed in, which
 * is how Reopen carries a game over into a new instance. Tests act on the schemes and the cash,
 * let time pass with Wait, and look at the journal for what was done. The constructor's order
 * matters, as each step uses what the one before has set up.
 */
namespace Vantor.Tests;

/// <summary>
/// The model on a few records, without a stage: two schemes, a card that doubles what the first one pays, one that
/// shortens every cycle, and cash.
/// </summary>
internal sealed class TestGame : TestModel
{
    public const string Cans = "Cans";
    public const string Bikes = "Bikes";

    private readonly Action<VantorBusinessBalanceData>? adjustCans;
    private readonly VantorBusinessBalanceData[] balances;

    public TestGame(Action<VantorBusinessBalanceData>? adjustCans = null, TestPlayer? player = null, TestClock? clock = null)
        : base(clock ?? new TestClock())
    {
        Player = player ?? new TestPlayer();
        // The journal receives this game before it is complete. That works because it merely keeps
        // the reference and reads the currencies when an action is queued.
        Actions = new Journal(this);

        this.adjustCans = adjustCans;
        var cans = Balance("CansBalance", basePayout: 4, seconds: 2);
        // Has to run before the records are added and the schemes created, since both use this
        // balance.
        adjustCans?.Invoke(cans);
        balances = [cans, Balance("BikesBalance", basePayout: 300, seconds: 60, costToBuy: 1000)];

        AddRecords();
        LoadServices(Player, Actions);
        Schemes = [CreateScheme(Cans, balances[0]), CreateScheme(Bikes, balances[1])];
        // All schemes are initialised before the first is activated, so none starts running while
        // another has no state yet.
        foreach (var scheme in Schemes)
            scheme.InitBusinessState();
        foreach (var scheme in Schemes)
            scheme.Activate();
    }

    public TestPlayer Player { get; }

    public Journal Actions { get; }

    /// <summary>
    /// In the order of balances: the cans at 0, the bikes at 1.
    /// </summary>
    public VantorScheme[] Schemes { get; }

    public VantorScheme Scheme => Schemes[0];

    /// <summary>
    /// Setting replaces the amount directly, without an action, so the journal's totals do not show
    /// it.
    /// </summary>
    public double Cash
    {
        get => Currencies.GetCurrencyAmount("Cash");
        set => Currencies.SetCurrencyAmount("Cash", value);
    }

    /// <summary>Closes the game, and opens it again when the time has passed.</summary>
    public TestGame Reopen(TimeSpan later)
    {
        // The save is written before the clock moves, so it holds the state at closing. The new
        // game shares this player and clock but has its own timer and journal; go on with the
        // returned one, because the player has dropped the records this one used.
        Player.Restart();
        Clock.now += later;
        return new TestGame(adjustCans, Player, Clock);
    }

    public void BuyFirstScheme()
    {
        // Replaces whatever cash there was, so a fresh game has 100 - 10 = 90 after the purchase.
        Cash = 100;
        Scheme.Buy();
    }

    /// <summary>
    /// Automating costs five times the purchase: 50 for the cans, 5000 for the bikes. The tests'
    /// expected sums depend on these figures.
    /// </summary>
    private static VantorBusinessBalanceData Balance(string id, double basePayout, double seconds, double costToBuy = 10) =>
        new()
        {
            id = id,
            costToBuy = costToBuy,
            buyCurrencyId = "Cash",
            costToAutomate = costToBuy * 5,
            automateCurrencyId = "Cash",
            basePayout = basePayout,
            payoutCurrencyId = "Cash",
            baseProgressionCost = 10,
            progressionCurrencyId = "Cash",
            rampingCoefficient = 1.1,
            baseSpeed = seconds,
        };

    private static VantorCurrencyData Card(string id, ModifierData modifier) =>
        new()
        {
            id = id,
            isActive = true,
            modifierDatas = [modifier],
            upgradeLevelDatas = [Costs(id, 2), Costs(id, 4)],
        };

    /// <summary>
    /// Cash goes with the copies: the first level asks for 2 cards and 10 cash, the second for 4
    /// cards and 20.
    /// </summary>
    private static UpgradeLevelData Costs(string cardId, double copies) =>
        new([new UpgradeRequirement(cardId, copies), new UpgradeRequirement("Cash", copies * 5)]);

    /// <summary>
    /// Needs balances to be set, because they are added here and the season's entries refer to them
    /// by id.
    /// </summary>
    private void AddRecords()
    {
        Add(new VantorSimpleCurrencyData { id = "Cash" });
        Add(new VantorSimpleCurrencyData { id = "Beer", isContentSpecific = false });
        Add(new VantorCurrencyRewardData("ThreeBeers", "Beer", 3, 3, ""));
        Add(new VantorCurrencyRewardData("TwoCards", "CanCard", 2, 2, ""));
        // The crate's own lists are empty; what it holds comes from the answer a test gives
        // through Server.
        Add(new VantorGachaRewardData("Crate", "", [], false, [], []));
        Add(new VantorBreakpointData("At5", 5, "ThreeBeers"));
        Add(new VantorBreakpointData("At10", 10, "TwoCards"));
        Add(new VantorBreakpointData("At30", 30, "Crate"));
        // The ids are in rising order of progress: 5, 10, 30.
        Add(new VantorBreakpointSequenceData("Breakpoints", ["At5", "At10", "At30"]));
        Add(new VantorSchemeData { id = Cans });
        Add(new VantorSchemeData { id = Bikes });
        foreach (var balance in balances)
            Add(balance);
        Add(
            Card(
                "CanCard",
                new ModifierData(false, Cans, Vantor.Economy.CATEGORY_BUSINESS_PAYOUT, ModifierType.Multiplicative, [2, 3, 5])
            )
        );
        Add(
            Card(
                "FastCard",
                new ModifierData(true, "", Vantor.Economy.CATEGORY_BUSINESS_SPEED, ModifierType.Multiplicative, [2, 4, 8])
            )
        );
        Records.AddData("Season1", new SeasonData("Season1", 0, "Cash", SeasonEntries(), [], 0, ""));
    }

    private BusinessSeasonData[] SeasonEntries() =>
        [
            new()
            {
                businessId = Cans,
                businessBalanceId = balances[0].id,
                breakpointSequenceId = "Breakpoints",
            },
            new()
            {
                businessId = Bikes,
                businessBalanceId = balances[1].id,
                breakpointSequenceId = "Breakpoints",
            },
        ];

    /// <summary>
    /// The saved data comes from the player under the scheme's id, so a reopened game continues
    /// from its save while a new player starts afresh. The services must be loaded by now, as the
    /// scheme is handed them here.
    /// </summary>
    private VantorScheme CreateScheme(string id, IBusinessBalanceData balance) =>
        (VantorScheme)
            Records
                .GetData<IBusinessData>(id)
                .CreateBusiness(
                    Records,
                    Currencies,
                    Economy,
                    Rewards,
                    Actions,
                    Timer,
                    Player,
                    balance,
                    Records.GetData<IBreakpointSequenceData>("Breakpoints"),
                    Difficulty,
                    (BusinessSavedData)Player.GetSavedData<IBusinessData>(id, Records)
                );
}
