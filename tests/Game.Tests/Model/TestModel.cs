namespace Vantor.Tests;

/// <summary>What the tests' models share: the services, without a stage, and a clock that only the test moves.</summary>
internal abstract class TestModel
{
    protected TestModel(TestClock clock)
    {
        Clock = clock;
        Timer = new VantorTimerService(clock, 1);
        Records.Load(null);
    }

    public TestClock Clock { get; }

    public DataManager Records { get; } = new();

    public VantorEconomy Economy { get; } = new();

    public VantorCurrencyManager Currencies { get; } = new();

    public VantorRewardManager Rewards { get; } = new();

    public VantorDifficultyManager Difficulty { get; } = new();

    public TestServer Server { get; } = new();

    public VantorTimerService Timer { get; }

    /// <summary>Lets time pass second by second, as in the running game.</summary>
    public void Wait(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            Clock.now = Clock.now.AddSeconds(1);
            Timer.Tick(1);
        }
    }

    protected void Add<T>(T record)
        where T : IStaticData => Records.AddData(record.id, record);

    /// <summary>Once the records are there.</summary>
    protected void LoadServices(IUserData player, IActionManager actions)
    {
        Economy.Load(Records, player, Currencies, null);
        Currencies.Load(Records, player, actions, Timer, Economy, null);
        Rewards.Load(Records, Currencies, Economy, actions, Timer, player, Server, null);
        Rewards.RefreshData();
    }
}
