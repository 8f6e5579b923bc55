namespace Vantor;

/// <summary>Short ways to open and close a dialog. <see cref="IDialogManager"/> has the long ones.</summary>
public static class DialogShortcuts
{
    /// <summary>Opens the dialog that <typeparamref name="TData"/> describes.</summary>
    /// <param name="init">Fills the dialog. It is called before this method returns.</param>
    /// <param name="parameters">Null means <see cref="DialogAddParameters.Stacked"/>.</param>
    /// <param name="onShown">Called when the entry transition has ended.</param>
    public static void ShowDialog<TDialog, TData>(
        this ScreenServices services,
        Action<TDialog> init,
        DialogAddParameters? parameters = null,
        Action? onShown = null
    )
        where TDialog : class, IDialog
        where TData : class, IDialogViewData =>
        services.dialogManager.Add(
            services.viewDataManager.Get<TData>(),
            parameters ?? DialogAddParameters.Stacked,
            init,
            onShown
        );

    /// <summary>Removes the dialog with its exit transition.</summary>
    /// <param name="onGone">Called after the dialog has been destroyed.</param>
    public static void CloseDialog(this ScreenServices services, IDialog dialog, Action? onGone = null) =>
        services.dialogManager.Remove(dialog, DialogRemoveParameters.Animated, onGone);
}
