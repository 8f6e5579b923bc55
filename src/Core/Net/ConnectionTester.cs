using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// Tells whether the game's services can be reached: asks one of three addresses every ten seconds, and after a
/// failure the next one.
/// </summary>
public static class ConnectionTester
{
    public const string ENDPOINT_INDEX_PREF = "ENDPOINT INDEX";
    public const float pollSeconds = 10;

    public delegate void ConnectionStatusUpdate(bool isConnected);

    /// <summary>After each check of the polling.</summary>
    public static event ConnectionStatusUpdate? OnConnectionStatusUpdate
    {
        add => Current.Polled += value;
        remove => Current.Polled -= value;
    }

    /// <summary>What the last check found; false before the first has ended.</summary>
    public static bool isConnected => Current.IsConnected;

    /// <summary>
    /// The addresses to ask. The program sets them at the start; without any, the game counts as not connected.
    /// </summary>
    public static IReadOnlyList<string> endpoints
    {
        get => Current.Endpoints;
        set => Current.Endpoints = value;
    }

    /// <summary>For tools that debug the polling. The polling itself writes no log.</summary>
    public static bool showDebugLogs { get; set; }

    private static Poller Current => Stage.Current.Get<Poller>();

    public static void StartConnectionPolling() => Current.Start();

    public static void StopConnectionPolling() => Current.Stop();

    /// <summary>Checks at once. Further calls during this check get its result.</summary>
    public static void ForceConnectionTest(ConnectionStatusUpdate onComplete) => Current.Force(onComplete);

    private sealed class Poller
    {
        private readonly Preferences preferences = Stage.Current.Get<Preferences>();
        private readonly Clock clock = Stage.Current.Clock;
        private ConnectionStatusUpdate? forced;
        private Task? pollTask;
        private Task? forceTask;
        private int endpointIndex;

        public Poller() => endpointIndex = preferences.GetInt(ENDPOINT_INDEX_PREF);

        public event ConnectionStatusUpdate? Polled;

        public IReadOnlyList<string> Endpoints { get; set; } = [];

        public bool IsConnected { get; private set; }

        public void Start()
        {
            if (pollTask is { IsAlive: true })
                return; // a restart of the game ends the polling with all tasks

            pollTask = new Task(Poll());
        }

        public void Stop()
        {
            pollTask?.Stop();
            pollTask = null;
        }

        public void Force(ConnectionStatusUpdate onComplete)
        {
            var joins = forced is not null && forceTask is { IsAlive: true };
            forced = joins ? forced + onComplete : onComplete;
            if (!joins)
                forceTask = new Task(Check(TellForced));
        }

        /// <summary>Calls from now on start a new check, even if they come from these callbacks.</summary>
        private void TellForced(bool connected)
        {
            var asking = forced;
            forced = null;
            asking?.Invoke(connected);
        }

        private IEnumerator Poll()
        {
            while (true)
            {
                var start = clock.Now;
                var check = new Task(Check(connected => Polled?.Invoke(connected)));
                yield return new Until(() => !check.IsAlive);

                var left = pollSeconds - (float)(clock.Now - start);
                if (left > 0)
                    yield return new Seconds(left);
            }
        }

        private IEnumerator Check(ConnectionStatusUpdate onComplete)
        {
            if (Endpoints.Count == 0)
            {
                yield return null; // no caller gets the answer within its own call
            }
            else
            {
                endpointIndex = Math.Clamp(endpointIndex, 0, Endpoints.Count - 1);
                using var request = new TzoWebRequest(new TzoWebRequestParams(Endpoints[endpointIndex], "GET", 2, 0.5f, 3));
                yield return request.Send(createDownloadHandler: static () => new DownloadBuffer());
                IsConnected = WebRequestExtensions.GetResponseCategory(request.responseCode) is WebRequestStatus.Success;
            }

            onComplete(IsConnected);
            if (!IsConnected)
                UseNextEndpoint();
            yield return null;
        }

        private void UseNextEndpoint()
        {
            if (Endpoints.Count == 0)
                return;

            endpointIndex = (endpointIndex + 1) % Endpoints.Count;
            preferences.SetInt(ENDPOINT_INDEX_PREF, endpointIndex);
        }
    }
}
