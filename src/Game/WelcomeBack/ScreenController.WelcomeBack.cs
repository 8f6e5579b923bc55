using System.Collections;

namespace Vantor;

public sealed partial class ScreenController
{
    /// <summary>Lets the game go on with its greetings. Null unless a welcome waits or is shown.</summary>
    private Action? onWelcomeBackClosed;

    public void ShowWelcomeBack(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> schemes,
        Action onClosed
    )
    {
        onWelcomeBackClosed = onClosed;
        contentLifetime.OnEnd(() => onWelcomeBackClosed = null);
        contentLifetime.Run(ShowWhenLoaded());

        // At a start the game asks for the welcome before it hands over its content.
        IEnumerator ShowWhenLoaded()
        {
            while (!isContentShown)
                yield return null;

            var welcome = services.presentationManager.InitWelcomeBackPresentation(
                offlineDuration,
                offlineCurrencyGains,
                schemes
            );
            welcome.onWelcomeBackPresentationClosed += EndWelcomeBack;
        }
    }

    private void EndWelcomeBack()
    {
        (var onClosed, onWelcomeBackClosed) = (onWelcomeBackClosed, null);
        onClosed?.Invoke();
    }
}
