namespace Vantor;

/// <summary>Collects so many cycles of a scheme, each at what it pays now.</summary>
public struct VantorCollectFromBusinessAction : IIncrementableAction
{
    public string businessId;
    public long timestamp;
    public int count;

    /// <summary>The cycles are a gift: no time had to pass for them.</summary>
    public bool skipTimeCheck;

    public double currencyFinalAmount;
    public double delta;

    private readonly IBusiness business;
    private readonly ICurrencyManager currencyManager;
    private readonly double payout;

    public VantorCollectFromBusinessAction(
        IBusiness business,
        int count,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        bool skipTimeCheck
    )
    {
        businessId = business.businessData.id;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        this.count = count;
        this.skipTimeCheck = skipTimeCheck;
        this.business = business;
        this.currencyManager = currencyManager;
        payout = economy.GetPayout(business, true);
        delta = Amounts.Finite(payout * count);
    }

    private event ActionPayoutCollectedHandler? OnPayoutCollected;

    /// <param name="handler">Called with what one cycle paid, however many there were.</param>
    public void ConnectExposer(ActionPayoutCollectedHandler handler) => OnPayoutCollected += handler;

    public void Do()
    {
        var balance = business.businessBalanceData;
        OnPayoutCollected?.Invoke([new RewardResult(balance.payoutCurrencyId, payout)]);
        OnPayoutCollected = null;

        currencyManager.AddCurrencyAmount(balance.payoutCurrencyId, delta);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, balance.progressionCurrencyId);

        business.businessState?.Collect();
        business.FireCollect(count);
    }

    public readonly bool IsActionOfType(IAction otherAction) => otherAction is VantorCollectFromBusinessAction;

    public bool ConsolidateActions(IAction otherAction)
    {
        if (otherAction is not VantorCollectFromBusinessAction other || other.businessId != businessId)
            return false;

        if (other.payout != payout)
            return false; // a multiplier has ended between them, and the server pays all cycles at the last one's rate
        if (other.count > int.MaxValue - count)
            return false;

        timestamp = other.timestamp;
        count += other.count;
        skipTimeCheck |= other.skipTimeCheck;
        return true;
    }
}

/// <summary>Collects so many cycles of a scheme.</summary>
public struct CollectFromBusinessAction(
    IBusiness business,
    int count,
    ICurrencyManager currencyManager,
    IEconomy economy,
    ITimerService timerService
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        currencyManager.AddCurrencyAmount(
            business.businessBalanceData.payoutCurrencyId,
            economy.GetPayout(business, true) * count
        );
        business.businessState?.Collect();
        business.FireCollect(count);
    }
}
