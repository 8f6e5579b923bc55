using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Starts reporting what happens in the game.</summary>
public static class GameAnalytics
{
    private const string AppId = "alleyandroid";

    public static void Start(ServiceAddresses addresses, BackendSecrets secrets)
    {
        var user = Stage.Current.Get<VantorTrackwellUserData>();
        var config = new TrackwellConfig
        {
            endpoint = addresses.Analytics,
            appId = AppId,
            appSecret = secrets.AnalyticsSecret,
            clientVersion = ApplicationUtilities.version,
            showEventResponse = true,
            onBeforeSendEvent = user.NamePlayer,
            getPlayerId = PlayerID.GetPlayerID,
        };
        Trackwell.Instance.Setup(config, user);
        Trackwell.Instance.AddLogger<TrackwellLogger>();
    }
}
