namespace Vantor;

public enum BusinessStateType
{
    WaitToBuy = 0,
    Produce = 1,
    WaitToCollect = 2,
    AutoCollect = 3,
}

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

/// <summary>The timing of a running cycle, whether the player or the scheme itself collects it.</summary>
public abstract class ProductionState(IBusiness business, ITimerService timerService) : IBusinessState, ITimerListener
{
    private uint requestId;

    /// <summary>The scheme's speed when the running cycle was timed. A new card or the end of a power changes it later.</summary>
    protected double timedSpeed { get; private set; }

    public bool canBuy => false;

    public bool canIncrementProgression => true;

    public abstract bool canCollect { get; }

    public abstract bool canAutomate { get; }

    protected IBusiness business { get; } = business;

    protected DateTime now => timerService.now;

    /// <summary>The timer service removes a listener only at its next tick. Calls until then are ignored.</summary>
    protected bool IsRunning { get; set; }

    private bool HasNewSpeed => business.speed != timedSpeed;

    public abstract void Enter(ITimerService timerService);

    public abstract void Exit(ITimerService timerService);

    public abstract void Collect();

    public abstract void Automate();

    public abstract void UpgradeBusiness();

    public void UpdateProgression(float progression)
    {
        if (!IsRunning)
            return;

        // After the clock was set back, the cycle begins anew instead of waiting for years.
        if (progression < 0 || HasNewSpeed)
            UpgradeBusiness();
        else
            business.FireProductionUpdate(progression);
    }

    public void OnTimerEnded(int count)
    {
        if (IsRunning)
            EndCycle(count);
        if (IsRunning && HasNewSpeed)
            UpgradeBusiness();
    }

    public void OnUnsubscribe() { }

    protected abstract void EndCycle(int count);

    /// <summary>Listens for the end of the cycle. What has passed of it since its start may be reported before this returns.</summary>
    /// <returns>Whether the cycle still runs, or goes on by itself.</returns>
    protected bool Subscribe(bool loop)
    {
        timedSpeed = business.speed;
        return timerService.Subscribe(this, (float)timedSpeed, StartOfCycle(), out requestId, loop);
    }

    protected void Unsubscribe() => timerService.Unsubscribe(requestId);

    private DateTime StartOfCycle()
    {
        var savedData = business.businessSavedData;
        if (savedData.startProducingTime > now)
            savedData.BeginProduction(now);
        return savedData.startProducingTime;
    }
}

/// <summary>One cycle that the player will collect.</summary>
public sealed class ProduceState(IBusiness business, ITimerService timerService) : ProductionState(business, timerService)
{
    private bool hasSubscribed;
    private int entries;

    public override bool canCollect => false;

    public override bool canAutomate => true;

    public override void Enter(ITimerService timerService)
    {
        var entry = ++entries;
        IsRunning = true;
        hasSubscribed = false;
        var isUnderWay = Subscribe(loop: false);
        if (entry != entries)
            return; // a listener has collected already, and the next cycle runs

        hasSubscribed = isUnderWay;
        if (isUnderWay && !IsRunning)
            Unsubscribe(); // a listener has automated the scheme
        business.FireProductionBegin(false, business.businessSavedData.startProducingTime);

        var isAutomated = business.businessStateType == BusinessStateType.AutoCollect; // by a listener
        if (!isUnderWay && entry == entries && !isAutomated)
            EndCycle(1);
    }

    public override void Exit(ITimerService timerService)
    {
        IsRunning = false;
        if (hasSubscribed)
            Unsubscribe();
        business.FireProductionEnd(false);
    }

    public override void Collect() { }

    /// <summary>After an absence the cycle may be long over before the timer says so. It pays once, not for all that time.</summary>
    public override void Automate()
    {
        var savedData = business.businessSavedData;
        if ((now - savedData.startProducingTime).TotalSeconds > business.speed)
            savedData.BeginProduction(now.AddSeconds(-business.speed));
        business.ChangeState(BusinessStateType.AutoCollect);
    }

    public override void UpgradeBusiness()
    {
        Unsubscribe();
        Subscribe(loop: true);
    }

    /// <summary>The timer may tell of the end up to a second late, when the player has long seen a full bar and clicked it.</summary>
    public void EndInTime()
    {
        var isOver = (now - business.businessSavedData.startProducingTime).TotalSeconds >= business.speed;
        if (IsRunning && hasSubscribed && isOver)
            EndCycle(1);
    }

    protected override void EndCycle(int count)
    {
        business.FireProductionUpdate(1);
        business.ChangeState(BusinessStateType.WaitToCollect);
    }
}

/// <summary>Cycle after cycle, each collected as soon as it is over; all that ended meanwhile are collected in one go.</summary>
public sealed class AutoCollectState(IBusiness business, ITimerService timerService) : ProductionState(business, timerService)
{
    private int dueCycles;

    public override bool canCollect => dueCycles > 0;

    public override bool canAutomate => false;

    public override void Enter(ITimerService timerService)
    {
        IsRunning = true;
        dueCycles = 0;
        Subscribe(loop: true);
        business.FireProductionBegin(true, business.businessSavedData.startProducingTime);
    }

    public override void Exit(ITimerService timerService)
    {
        IsRunning = false;
        Unsubscribe();
        business.FireProductionEnd(true);
    }

    /// <summary>The next cycle began when the last one ended, and a gift of cycles changes nothing.</summary>
    public override void Collect()
    {
        var savedData = business.businessSavedData;
        savedData.BeginProduction(savedData.startProducingTime.AddSeconds(dueCycles * timedSpeed));
        dueCycles = 0;
    }

    public override void Automate() { }

    public override void UpgradeBusiness()
    {
        if (!IsRunning)
            return; // the season is ending, and a card from its fire must not start the scheme again

        Unsubscribe();
        if ((now - business.businessSavedData.startProducingTime).TotalSeconds >= business.speed)
            EndCycle(1);
        Subscribe(loop: true);
    }

    protected override void EndCycle(int count)
    {
        dueCycles = count;
        business.Collect(count);
    }
}

/// <summary>Nothing happens before the scheme is bought.</summary>
public sealed class WaitToBuyState : IBusinessState
{
    public bool canBuy => true;

    public bool canIncrementProgression => false;

    public bool canCollect => false;

    public bool canAutomate => false;

    public void Enter(ITimerService timerService) { }

    public void Exit(ITimerService timerService) { }

    public void Collect() { }

    public void Automate() { }

    public void UpgradeBusiness() { }
}

/// <summary>A cycle is over, and its payout waits for the player.</summary>
public sealed class WaitToCollectState(IBusiness business, ITimerService timerService) : IBusinessState
{
    public bool canBuy => false;

    public bool canIncrementProgression => true;

    public bool canCollect => true;

    public bool canAutomate => true;

    public void Enter(ITimerService timerService) { }

    public void Exit(ITimerService timerService) { }

    public void Collect()
    {
        business.businessSavedData.BeginProduction(timerService.now);
        business.ChangeState(BusinessStateType.Produce);
    }

    public void Automate()
    {
        business.Collect(1);
        business.ChangeState(BusinessStateType.AutoCollect);
    }

    public void UpgradeBusiness() { }
}
