namespace Vantor;

/// <summary>A cycle is over, and its payout waits for the player.</summary>
public sealed class WaitToCollectState(IBusiness business) : IBusinessState
{
    public bool canBuy => false;

    public bool canIncrementProgression => true;

    public bool canCollect => true;

    public bool canAutomate => true;

    public void Enter(ITimerService timerService) { }

    public void Exit(ITimerService timerService) { }

    public void Collect() => business.ChangeState(BusinessStateType.Produce);

    public void Automate()
    {
        business.Collect(1);
        business.ChangeState(BusinessStateType.AutoCollect);
    }

    public void UpgradeBusiness() { }
}
