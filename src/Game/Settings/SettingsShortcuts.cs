namespace Vantor;

/// <summary>The dialogs of the settings that other screens open, too.</summary>
public static class SettingsShortcuts
{
    /// <param name="onGone">Called after the player has closed it.</param>
    /// <param name="closesOnReturn">Whether it goes by itself when the player comes back from the game's page.</param>
    public static void ShowRateAppDialog(this ScreenServices services, Action? onGone = null, bool closesOnReturn = false) =>
        services.ShowDialog<RateAppDialog, RateAppDialogData>(dialog =>
        {
            dialog.Init(services);
            services.CloseOnRequest(dialog, onGone: onGone);
            if (closesOnReturn)
                dialog.CloseOnReturn();
        });

    public static void ShowFreeEggsDialog(this ScreenServices services) =>
        services.ShowDialog<FreeEggsDialog, FreeEggsDialogData>(
            dialog =>
            {
                dialog.Init(services);
                services.CloseOnRequest(dialog);
            },
            DialogAddParameters.FreeFloating
        );

    /// <summary>Removes the dialog at its first close press; further presses do nothing.</summary>
    /// <param name="onClosing">Called while the dialog is still there.</param>
    /// <param name="onGone">Called after it has been destroyed.</param>
    public static void CloseOnRequest(
        this ScreenServices services,
        GenericDialog dialog,
        Action? onClosing = null,
        Action? onGone = null
    )
    {
        var open = dialog.lifetime.Nested();
        open.Follow(dialog, nameof(dialog.onClosePress), () =>
        {
            open.End();
            onClosing?.Invoke();
            services.CloseDialog(dialog, onGone);
        });
    }
}
