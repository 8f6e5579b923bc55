namespace Vantor;

/// <summary>Begins a content without a server: a new player gets the starting amounts at once.</summary>
public struct BeginContentAction(
    IContent content,
    IUserData userData,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : IAction
{
    public string contentId = content.contentData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        userData.contentId = contentId;
        if (content.contentSavedData.hasStarted)
            return;

        foreach (var start in content.contentData.startingCurrencyAmounts)
            currencyManager.AddCurrencyAmount(start.currencyId, start.currencyAmount);
        content.contentSavedData.BeginContent();
    }
}
