namespace Vantor;

/// <summary>Cycle after cycle, each collected as soon as it is over; all that ended meanwhile are collected in one go.</summary>
public sealed class AutoCollectState(IBusiness business, ITimerService timerService) : ProductionState(business, timerService)
{
    private bool _canCollect;

    public override bool canCollect => _canCollect;

    public override bool canAutomate => false;

    public override void Enter(ITimerService timerService)
    {
        IsRunning = true;
        _canCollect = false;
        Subscribe(loop: true);
        business.FireProductionBegin(true, business.businessSavedData.startProducingTime);
    }

    public override void Exit(ITimerService timerService)
    {
        IsRunning = false;
        Unsubscribe();
        business.FireProductionEnd(true);
    }

    public override void Collect() => _canCollect = false;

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
        _canCollect = true;
        business.Collect(count);
    }
}
