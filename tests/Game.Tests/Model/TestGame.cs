namespace Vantor.Tests;

/// <summary>
/// The model on a few records, without a stage: two schemes, a card that doubles what the first one pays, one that
/// shortens every cycle, and cash.
/// </summary>
internal sealed class TestGame
{
    public const string Cans = "Cans";
    public const string Bikes = "Bikes";

    private readonly Action<VantorBusinessBalanceData>? adjustCans;
    private readonly VantorBusinessBalanceData[] balances;

    public TestGame(Action<VantorBusinessBalanceData>? adjustCans = null, TestPlayer? player = null, TestClock? clock = null)
    {
        Player = player ?? new TestPlayer();
        Clock = clock ?? new TestClock();
        Timer = new VantorTimerService(Clock, 1);
        Actions = new Journal(this);

        this.adjustCans = adjustCans;
        var cans = Balance("CansBalance", basePayout: 4, seconds: 2);
        adjustCans?.Invoke(cans);
        balances = [cans, Balance("BikesBalance", basePayout: 300, seconds: 60, costToBuy: 1000)];

        Records.Load(null);
        AddRecords();
        Economy.Load(Records, Player, Currencies, null);
        Currencies.Load(Records, Player, Actions, Timer, Economy, null);
        Rewards.Load(Records, Currencies, Economy, Actions, Timer, Player, Server, null);
        Rewards.RefreshData();
        Schemes = [CreateScheme(Cans, balances[0]), CreateScheme(Bikes, balances[1])];
        foreach (var scheme in Schemes)
            scheme.InitBusinessState();
        foreach (var scheme in Schemes)
            scheme.Activate();
    }

    public TestPlayer Player { get; }

    public TestClock Clock { get; }

    public DataManager Records { get; } = new();

    public VantorEconomy Economy { get; } = new();

    public VantorCurrencyManager Currencies { get; } = new();

    public VantorRewardManager Rewards { get; } = new();

    public VantorDifficultyManager Difficulty { get; } = new();

    public TestServer Server { get; } = new();

    public VantorTimerService Timer { get; }

    public Journal Actions { get; }

    public VantorScheme[] Schemes { get; }

    public VantorScheme Scheme => Schemes[0];

    public double Cash
    {
        get => Currencies.GetCurrencyAmount("Cash");
        set => Currencies.SetCurrencyAmount("Cash", value);
    }

    /// <summary>Lets time pass second by second, as in the running game.</summary>
    public void Wait(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            Clock.now = Clock.now.AddSeconds(1);
            Timer.Tick(1);
        }
    }

    /// <summary>Closes the game, and opens it again when the time has passed.</summary>
    public TestGame Reopen(TimeSpan later)
    {
        Player.Restart();
        Clock.now += later;
        return new TestGame(adjustCans, Player, Clock);
    }

    public void BuyFirstScheme()
    {
        Cash = 100;
        Scheme.Buy();
    }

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

    private static UpgradeLevelData Costs(string cardId, double copies) =>
        new([new UpgradeRequirement(cardId, copies), new UpgradeRequirement("Cash", copies * 5)]);

    private void AddRecords()
    {
        Add(new VantorSimpleCurrencyData { id = "Cash" });
        Add(new VantorSimpleCurrencyData { id = "Beer", isContentSpecific = false });
        Add(new VantorCurrencyRewardData("ThreeBeers", "Beer", 3, 3, ""));
        Add(new VantorCurrencyRewardData("TwoCards", "CanCard", 2, 2, ""));
        Add(new VantorGachaRewardData("Crate", "", [], false, [], []));
        Add(new VantorBreakpointData("At5", 5, "ThreeBeers"));
        Add(new VantorBreakpointData("At10", 10, "TwoCards"));
        Add(new VantorBreakpointData("At30", 30, "Crate"));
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

    private void Add<T>(T record)
        where T : IStaticData => Records.AddData(record.id, record);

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
