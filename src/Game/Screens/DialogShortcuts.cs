namespace Vantor;

/// <summary>Short ways to open and close a dialog. <see cref="IDialogManager"/> has the long ones.</summary>
public static class DialogShortcuts
{
    /// <summary>Opens a dialog, and removes it again when it asks for that as an <see cref="IClosableDialog"/>.</summary>
    /// <param name="init">Fills the dialog. It is called before this method returns.</param>
    /// <param name="owner">The dialog closes when this ends, too.</param>
    /// <param name="parameters">Null means <see cref="DialogAddParameters.Stacked"/>.</param>
    /// <param name="onGone">Called after the closed dialog has been destroyed.</param>
    /// <returns>The dialog, and what closes it. Closing twice does no harm.</returns>
    public static (TDialog Dialog, Action Close) OpenDialog<TDialog>(
        this ScreenServices services,
        Action<TDialog> init,
        Lifetime? owner = null,
        DialogAddParameters? parameters = null,
        Action? onGone = null
    )
        where TDialog : PopupView, IDialog
    {
        TDialog dialog = null!;
        services.ShowDialog<TDialog>(made => init(dialog = made), parameters);
        var open = owner?.Nested() ?? new Lifetime();
        open.OnEnd(() =>
        {
            if (dialog.IsAlive)
                services.CloseDialog(dialog, onGone);
        });
        (dialog as IClosableDialog)?.onClosePress += open.End;
        return (dialog, open.End);
    }

    /// <summary>Opens a dialog in answer to a click: like <see cref="OpenDialog"/>, with the sound of a window.</summary>
    public static TDialog OpenWindow<TDialog>(
        this ScreenServices services,
        Action<TDialog> init,
        Lifetime? owner = null,
        DialogAddParameters? parameters = null
    )
        where TDialog : PopupView, IDialog
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        return services.OpenDialog<TDialog>(init, owner, parameters).Dialog;
    }

    /// <summary>Opens a dialog that stays until somebody calls <see cref="CloseDialog"/>.</summary>
    /// <param name="init">Fills the dialog. It is called before this method returns.</param>
    /// <param name="parameters">Null means <see cref="DialogAddParameters.Stacked"/>.</param>
    /// <param name="onShown">Called when the entry transition has ended.</param>
    /// <param name="data">Null means the record that is named after the dialog.</param>
    public static void ShowDialog<TDialog>(
        this ScreenServices services,
        Action<TDialog> init,
        DialogAddParameters? parameters = null,
        Action? onShown = null,
        IDialogViewData? data = null
    )
        where TDialog : class, IDialog =>
        services.dialogManager.Add(
            data ?? (IDialogViewData)services.viewDataManager.GetOfView<TDialog>(),
            parameters ?? DialogAddParameters.Stacked,
            init,
            onShown
        );

    /// <summary>Removes the dialog with its exit transition.</summary>
    /// <param name="onGone">Called after the dialog has been destroyed.</param>
    public static void CloseDialog(this ScreenServices services, IDialog dialog, Action? onGone = null) =>
        services.dialogManager.Remove(dialog, DialogRemoveParameters.Animated, onGone);
}
