namespace Vantor;

/// <summary>Receives what a reward pays, and has to credit it.</summary>
public delegate void RewardPayoutHandler(RewardResult[] rewards);

public interface IReward
{
    IRewardData rewardData { get; }

    void Claim();
}

public interface IRewardData : IStaticData
{
    IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    );
}

/// <summary>A reward that reports what it pays and leaves the crediting to the caller.</summary>
public interface IVantorReward
{
    void Claim(RewardPayoutHandler? onRewardsPayout);

    /// <param name="onRewardsPayout">receives the payout</param>
    /// <param name="timestamp">seeds every random choice, so that the server comes to the same amounts</param>
    void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp);
}

/// <summary>A reward that only the game server can work out. A purchase of it waits for the server's answer.</summary>
public interface IBackendReward : IReward;

/// <summary>A reward that may pay something the player has no use for yet.</summary>
public interface IUnlockable
{
    bool IsLocked();
}

public class RewardException : Exception
{
    public readonly IReward? reward;

    public RewardException(string message)
        : base(message) { }

    public RewardException(IReward reward, string message)
        : base(message)
    {
        this.reward = reward;
    }

    public RewardException(string message, Exception innerException)
        : base(message, innerException) { }
}
