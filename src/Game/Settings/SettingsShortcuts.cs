namespace Vantor;

/// <summary>The dialogs of the settings that other screens open, too.</summary>
public static class SettingsShortcuts
{
    /// <param name="onGone">Called after the player has closed it.</param>
    /// <param name="closesOnReturn">Whether it goes by itself when the player comes back from the game's page.</param>
    public static void ShowRateAppDialog(this ScreenServices services, Action? onGone = null, bool closesOnReturn = false) =>
        services.OpenDialog<RateAppDialog>(
            dialog =>
            {
                dialog.Init(services);
                if (closesOnReturn)
                    dialog.CloseOnReturn();
            },
            onGone: onGone
        );

    public static void ShowFreeEggsDialog(this ScreenServices services) =>
        services.OpenDialog<FreeEggsDialog>(dialog => dialog.Init(services), parameters: DialogAddParameters.FreeFloating);
}
