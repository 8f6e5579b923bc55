namespace Vantor;

public struct NewUserAction(IUserData userData, ITimerService timerService) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do() => userData.isNew = false;
}
