namespace Vantor.Play;

/// <summary>The settings and their apologies, for any play.</summary>
public static class AccountTaps
{
    public static void TapSetting(this Player player, string button)
    {
        if (!player.Sees<SettingsDialog>())
            player.Tap("settingsButton");
        player.Tap(button);
    }

    public static void LeaveError(this Player player)
    {
        player.See<ServiceConnectionErrorDialog>();
        player.Tap("continueButton");
        player.SeeNo<ServiceConnectionErrorDialog>();
    }
}
