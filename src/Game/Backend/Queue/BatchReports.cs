/*
 * Forwards two events of the action queue to analytics: a reply that can't be read, and a state
 * the server finds out of sync. Follow subscribes to both and never unsubscribes, so a second call
 * on the same queue would report everything twice. The text of a malformed reply passes through
 * WithoutSecrets before it is sent.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Tells analytics when game and server don't understand each other.</summary>
public static partial class BatchReports
{
    private const string Side = "Frontend";

    public static void Follow(BackendActionManager queue, IBackendManager backendManager)
    {
        queue.onMalformedReply += (reply, problem) =>
            Trackwell.Instance.SendEvent(
                new ErrorEvent(
                    WithoutSecrets(reply),
                    nameof(BackendResponseError.MalformedData),
                    problem,
                    "",
                    "Backend Response",
                    Side
                )
            );

        queue.onOutOfSync += state =>
        {
            // One event for each piece of the state, with its zero-based index, so the pieces can
            // be put in order again.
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

    /// <summary>The reply is malformed, so the secrets are looked for in its text, wherever they stand.</summary>
    public static string WithoutSecrets(string reply) => Secret().Replace(reply, "${key}\"\"");

    /// <summary>
    /// The key group is kept and only the value goes: "sessionKey": "ab" becomes "sessionKey": "".
    /// The first alternative steps over escaped quotes, the second takes unquoted values.
    /// </summary>
    [GeneratedRegex("""(?<key>"(seedToken|sessionKey)"\s*:\s*)("([^"\\]|\\.)*"|[^,}\]\s]+)""")]
    private static partial Regex Secret();
}
