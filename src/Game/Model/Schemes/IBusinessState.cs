namespace Vantor;

/// <summary>What a scheme does now, and what the player may do with it.</summary>
public interface IBusinessState
{
    bool canBuy { get; }

    bool canIncrementProgression { get; }

    bool canCollect { get; }

    bool canAutomate { get; }

    void Enter(ITimerService timerService);

    void Exit(ITimerService timerService);

    /// <summary>The payout was collected.</summary>
    void Collect();

    /// <summary>The scheme was automated.</summary>
    void Automate();

    /// <summary>The scheme's speed has changed.</summary>
    void UpgradeBusiness();
}
