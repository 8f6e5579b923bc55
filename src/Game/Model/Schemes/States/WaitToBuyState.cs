namespace Vantor;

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
