using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Starts reporting what happens in the game.</summary>
public static class GameAnalytics
{
    public static void Start(ServiceAddresses addresses, VantorTrackwellConfig settings)
    {
        if (!settings.enabled)
            return;

        var user = Stage.Current.Get<VantorTrackwellUserData>();
        var config = new TrackwellConfig
        {
            endpoint = addresses.Analytics,
            appId = settings.AppId,
            platform = settings.Platform,
            appSecret = settings.AppSecret,
            clientVersion = ApplicationUtilities.version,
            showEventResponse = true,
            onBeforeSendEvent = user.NamePlayer,
            getPlayerId = PlayerID.GetPlayerID,
        };
        Trackwell.Instance.Setup(config, user);
        Trackwell.Instance.AddLogger<TrackwellLogger>();
    }
}
