using System.Text.Json;

namespace Vantor;

/// <summary>The player goes on with a content. The server answers with everything it keeps of the player there.</summary>
public struct VantorBeginContentAction(
    ITimerService timerService,
    IUserData userData,
    string contentId,
    Action? onStateLoaded = null
) : IBackendAction
{
    public string contentId = contentId;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly bool requiresResponse => true;

    public readonly void Do()
    {
        userData.contentId = contentId;
        userData.isNew = false;
    }

    public readonly void HandleRemoteResponse(JsonElement response)
    {
        var player = (VantorUserData)userData;
        var isWhole = player.LoadKeyValuePairs(response);
        player.ForceLoad();
        if (isWhole)
            onStateLoaded?.Invoke();
    }
}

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

public struct NewUserAction(IUserData userData, ITimerService timerService) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do() => userData.isNew = false;
}
