namespace Vantor;

public delegate void OnOpenGachaHandler(OpenGachaPayload payload);

public delegate void OnOpenTimerGachaHandler(long timestamp);

/// <summary>Credits what a crate paid, and the power bonus on top of it.</summary>
public struct OpenVantorGachaAction(
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorGachaReward gachaReward,
    VantorEconomy economy,
    ISeason? season,
    RewardResult[] gachaRewardResults
) : IAction
{
    public string gachaId = gachaReward.rewardData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public event OnOpenGachaHandler? onOpenGacha;

    public event OnOpenTimerGachaHandler? onOpenTimerGacha;

    public readonly bool requiresResponse => false;

    public void Do()
    {
        Payouts.Credit(currencyManager, gachaRewardResults, rewards);
        var bonus = GetBonus(); // a card that this crate brings already counts for it
        if (bonus.amount > 0)
            Payouts.Credit(currencyManager, [bonus], rewards);

        var opened = onOpenGacha;
        var timerOpened = gachaReward is TimerGachaReward ? onOpenTimerGacha : null;
        onOpenGacha = null;
        onOpenTimerGacha = null;
        opened?.Invoke(new(gachaRewardResults, bonus));
        timerOpened?.Invoke(timestamp);
    }

    /// <inheritdoc cref="VantorGachaRewardData.GetBonus"/>
    public readonly RewardResult GetBonus() =>
        ((VantorGachaRewardData)gachaReward.rewardData).GetBonus(currencyManager, economy, season);
}

public struct OpenGachaPayload(RewardResult[] rewards, RewardResult bonusReward)
{
    public RewardResult[] rewards = rewards;

    /// <summary><see cref="RewardResult.none"/> where the crate has no bonus.</summary>
    public RewardResult bonusReward = bonusReward;
}

/// <summary>Tells only that some crate was opened.</summary>
public struct OpenGachaAction : IAction
{
    public readonly bool requireImmediateSave => true;

    public readonly void Do() { }
}
