namespace Vantor;

public sealed class NewUserAction(IUserData userData, ITimerService timerService) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public void Do() => userData.isNew = false;
}
