using System.Globalization;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Tells analytics when game and server don't understand each other.</summary>
public static class BatchReports
{
    private const string Side = "Frontend";

    public static void Follow(BackendActionManager queue, IBackendManager backendManager)
    {
        queue.onMalformedReply += (reply, problem) =>
            Trackwell.Instance.SendEvent(
                new ErrorEvent(reply, nameof(BackendResponseError.MalformedData), problem, "", "Backend Response", Side)
            );

        queue.onOutOfSync += state =>
        {
            for (var piece = 0; piece < state.Count; piece++)
            {
                Trackwell.Instance.SendEvent(
                    new VantorOutOfSyncErrorEvent(
                        state[piece],
                        backendManager.dataVersion,
                        piece.ToString(CultureInfo.InvariantCulture),
                        "Out of Sync",
                        "",
                        Side,
                        ""
                    )
                );
            }
        };
    }
}
