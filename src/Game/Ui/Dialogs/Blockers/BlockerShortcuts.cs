namespace Vantor;

/// <summary>Keeps the player's taps away until a lifetime ends.</summary>
public static class BlockerShortcuts
{
    /// <summary>Covers the screen with a spinner, which takes all taps.</summary>
    public static void ShowSpinner(
        this Lifetime lifetime,
        ScreenServices services,
        string? text = null,
        float darkenOpacity = 0.66f
    )
    {
        var spinner = lifetime.AddView<SpinnerBlockerView, SpinnerBlockerViewData>(services);
        spinner.Init(text, darkenOpacity);
        lifetime.Layer(services.layerManager, spinner.layerableElements, LayerNames.Find(LayerManager.topLayer));
    }

    /// <summary>Swallows the taps on everything below the layer, and shows nothing.</summary>
    public static InputBlockerView BlockInput(this Lifetime lifetime, ScreenServices services, string layer) =>
        lifetime.BlockInput(services, LayerNames.Find(layer));

    /// <inheritdoc cref="BlockInput(Lifetime, ScreenServices, string)"/>
    public static InputBlockerView BlockInput(this Lifetime lifetime, ScreenServices services, int layerId)
    {
        var blocker = lifetime.AddView<InputBlockerView, InputBlockerViewData>(services);
        lifetime.Layer(services.layerManager, blocker.layerableElements, layerId);
        return blocker;
    }
}
