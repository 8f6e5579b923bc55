using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The services at which the player is known besides the game server. Made once in a run; a restart finds them again.</summary>
public static class OutsideServices
{
    private const float FIRST_PARTY_TIMEOUT = 2;

    /// <summary>Signs the player in at the platform's game service, if it needs no dialog. The game waits for it, but not long.</summary>
    public static void Start(IHostedBackend hostedBackend, Action onReady)
    {
        if (ServiceLocator.Has<IFirstPartyService>())
        {
            onReady();
            return;
        }

        var stage = Stage.Current;
        var platform = ServiceLocator.Add(new FirstPartyServiceAndroid(stage.Get<LocalGameService>())); // first: calls name the first one
        ServiceLocator.Add(new FacebookService(stage.Get<LocalSocialNetwork>())).Initialize();
        ServiceLocator.Add(new PlayFabService(hostedBackend)).Initialize(new PlayFabServiceConfig());
        ServiceLocator.Add(new AccountService()).Initialize();
        _ = new Task(SignIn(platform, onReady));
    }

    private static IEnumerator SignIn(FirstPartyServiceAndroid platform, Action onReady)
    {
        var isAnswered = false;
        platform.Initialize();
        platform.SignIn(HandleAnswer, silent: true);

        var clock = Stage.Current.Clock;
        var start = clock.UnscaledNow;
        while (!isAnswered && clock.UnscaledNow - start < FIRST_PARTY_TIMEOUT)
            yield return null;

        onReady();

        // An answer counts even if the start has stopped waiting for it.
        void HandleAnswer(bool isSignedIn)
        {
            isAnswered = true;
            if (isSignedIn)
                VantorPlayerPrefs.SetFirstPartyServiceId(platform.GetUserId());
            else
                platform.Deactivate();
        }
    }
}
