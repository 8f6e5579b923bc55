using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The question about tracking. Only one platform asks it, so no step of the start leads here at present.</summary>
public sealed partial class Loader
{
    private const float WAIT_TIME_FOR_ATT_TO_DISPLAY = 0;

    /// <summary>Asks the platform's question without the explanation, once the video has left the screen.</summary>
    public void HandleAdRewardReceived() =>
        lifetime.After(WAIT_TIME_FOR_ATT_TO_DISPLAY, Stage.Get<LocalTrackingAuthorization>().Request);

    /// <summary>Explains the platform's question, lets it be asked, and goes on when it is answered.</summary>
    public void LoadEmbeddedAttPrompt(Action next)
    {
        var tracking = Stage.Get<LocalTrackingAuthorization>();
        embedded!.LoadAttPromptDialog(
            () => lifetime.Run(Ask()),
            problem => throw new InvalidDataException($"Something went wrong. {problem}")
        );

        IEnumerator Ask()
        {
            tracking.Request();
            while (Settings.attEnabled && tracking.Status == TrackingStatus.NotDetermined)
                yield return null;

            if (tracking.Status is TrackingStatus.Authorized or TrackingStatus.Denied)
                UIEvent.Send("ATTbutton", tracking.Status == TrackingStatus.Authorized ? "allow" : "deny", "");
            next();
        }
    }
}
