namespace Vantor;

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

    protected override void EndCycle(int count)
    {
        business.FireProductionUpdate(1);
        business.ChangeState(BusinessStateType.WaitToCollect);
    }
}
