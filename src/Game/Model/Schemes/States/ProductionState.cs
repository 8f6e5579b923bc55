namespace Vantor;

/// <summary>The timing of a running cycle, whether the player or the scheme itself collects it.</summary>
public abstract class ProductionState(IBusiness business, ITimerService timerService) : IBusinessState, ITimerListener
{
    private uint requestId;

    /// <summary>The scheme's speed when the running cycle was timed. A new card or the end of a power changes it later.</summary>
    private double timedSpeed;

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
