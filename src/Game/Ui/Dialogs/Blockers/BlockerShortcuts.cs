namespace Vantor;

/// <summary>Keeps the player's clicks away until a lifetime ends.</summary>
public static class BlockerShortcuts
{
    /// <summary>Covers the screen with a spinner, which takes all clicks.</summary>
    public static void ShowSpinner(
        this Lifetime lifetime,
        ScreenServices services,
        string? text = null,
        float darkenOpacity = 0.66f
    )
    {
        var spinner = lifetime.AddView<SpinnerBlockerView>(services);
        spinner.Init(text, darkenOpacity);
        lifetime.Layer(services.layerManager, spinner.layerableElements, LayerNames.Find(LayerManager.topLayer));
        services.screenController.BlockBackKeyWhile(() => true, lifetime); // what it would open lies beneath the spinner
    }

    /// <summary>Shows the dialog of a purchase or a crate that takes a moment.</summary>
    public static void ShowLoadingDialog(this Lifetime lifetime, ScreenServices services, DialogAddParameters? parameters = null)
    {
        var icon = services.viewDataManager.Get<LoadingDialogData>().loadingIcon;
        services.OpenDialog<LoadingDialog>(dialog => dialog.Init(icon), lifetime, parameters);
    }

    /// <summary>Swallows the clicks on everything below the layer, and shows nothing.</summary>
    public static InputBlockerView BlockInput(this Lifetime lifetime, ScreenServices services, string layer) =>
        lifetime.BlockInput(services, LayerNames.Find(layer));

    /// <inheritdoc cref="BlockInput(Lifetime, ScreenServices, string)"/>
    public static InputBlockerView BlockInput(this Lifetime lifetime, ScreenServices services, int layerId)
    {
        var blocker = lifetime.AddView<InputBlockerView>(services);
        lifetime.Layer(services.layerManager, blocker.layerableElements, layerId);
        return blocker;
    }
}
