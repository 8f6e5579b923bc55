using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Waiting for an outside service, and telling the player that it hasn't answered.</summary>
public static class ServiceWait
{
    /// <summary>Shows a spinner until the returned lifetime is ended or the time is up. Time spent on a sign-in sheet doesn't count.</summary>
    public static Lifetime WaitForService(
        this Lifetime lifetime,
        ScreenServices services,
        string? text,
        float seconds,
        Action onTimeOut
    )
    {
        var waiting = lifetime.Nested();
        waiting.ShowSpinner(services, text);
        waiting.Run(TimeOut(waiting, seconds, onTimeOut));
        return waiting;
    }

    /// <summary>Opens no second dialog over an earlier one, whose button then answers for both.</summary>
    public static void ShowServiceError(this ScreenServices services, string serviceName, Action? onContinue = null)
    {
        var shown = services.viewManager.TryGetAll<ServiceConnectionErrorDialog, ServiceConnectionErrorDialogData>();
        if (shown.FirstOrDefault(dialog => !((DialogManager)services.dialogManager).IsClosing(dialog)) is { } earlier)
        {
            earlier.onContinuePressed += onContinue;
            return;
        }

        services.ShowDialog<ServiceConnectionErrorDialog>(dialog =>
        {
            dialog.Init(services.viewDataManager, services.viewManager, services.audioController, serviceName);
            dialog.onContinuePressed += () => services.CloseDialog(dialog);
            dialog.onContinuePressed += onContinue;
        });
    }

    /// <summary>The same for the game's own server.</summary>
    public static void ShowServerError(this ScreenServices services, Action? onContinue = null) =>
        services.ShowServiceError(new LocalizableString("Account.server"), onContinue);

    private static IEnumerator TimeOut(Lifetime waiting, float seconds, Action onTimeOut)
    {
        var stage = Stage.Current;
        while (seconds > 0)
        {
            yield return null;
            if (!stage.Get<SheetState>().IsOpen)
                seconds -= stage.Clock.UnscaledDelta;
        }

        waiting.End();
        onTimeOut();
    }
}
