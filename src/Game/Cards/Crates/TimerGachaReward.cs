namespace Vantor;

public sealed class TimerGachaReward(
    TimerGachaRewardData data,
    IActionManager actionManager,
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorEconomy economy,
    VantorRewardManager rewardManager,
    IBackendManager backendManager
) : VantorGachaReward(data, actionManager, currencyManager, timerService, economy, rewardManager, backendManager)
{
    public TimerGachaRewardData timerGachaRewardData => (TimerGachaRewardData)rewardData;

    /// <summary>The crate looks ready until it has opened, so on a slow connection it may be claimed again. That pays nothing.</summary>
    public override void Claim(RewardPayoutHandler? onRewardsPayout)
    {
        if (IsWaitingToOpen)
            onRewardsPayout?.Invoke([]);
        else
            base.Claim(onRewardsPayout);
    }
}

/// <summary>A free crate that opens again some time after it was opened.</summary>
[DataProviderGenerator("TimerGachaRewardData", automap: true)]
public sealed class TimerGachaRewardData : VantorGachaRewardData
{
    public const string BONUS_REWARD_CURRENCY_ID = CurrencyIds.Beer;

    public TimerGachaRewardData()
        : this("", "", [], false, [], [], 0) { }

    public TimerGachaRewardData(
        string id,
        string dataName,
        GachaSlot[] gachaSlots,
        bool isContentSpecific,
        string[] highlightedCards,
        string[] highlightedCurrencies,
        double durationInSeconds
    )
        : base(id, dataName, gachaSlots, isContentSpecific, highlightedCards, highlightedCurrencies)
    {
        this.durationInSeconds = Math.Round(durationInSeconds * 1000) / 1000;
    }

    /// <summary>Unlike other records, the copy keeps the id.</summary>
    public TimerGachaRewardData(TimerGachaRewardData other)
        : this(
            other.id,
            other.dataName,
            other.gachaSlots,
            other.isContentSpecific,
            other.highlightedCards,
            other.highlightedCurrencies,
            other.durationInSeconds
        ) { }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double durationInSeconds { get; }

    public long durationInMilliseconds => (long)Math.Round(durationInSeconds * 1000);

    public override string bonusRewardCurrencyId => BONUS_REWARD_CURRENCY_ID;

    public static new TimerGachaRewardData Create() => new(NewId.Text(), "", [], false, [], [], 0);

    public override VantorGachaReward CreateReward(
        IActionManager actionManager,
        VantorCurrencyManager currencyManager,
        ITimerService timerService,
        VantorEconomy economy,
        VantorRewardManager rewardManager,
        IBackendManager backendManager
    ) => new TimerGachaReward(this, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);
}
