using Tessaro.Engine;

namespace Vantor;

public static class SpinnerShortcuts
{
    /// <summary>Covers the screen with a spinner, which takes all taps, until the lifetime ends.</summary>
    public static void ShowSpinner(
        this Lifetime lifetime,
        ScreenServices services,
        string? text = null,
        float darkenOpacity = 0.66f
    )
    {
        var spinner = lifetime.AddView<SpinnerBlockerView>(
            services.viewManager,
            services.viewDataManager.Get<SpinnerBlockerViewData>()
        );
        spinner.Init(text, darkenOpacity);
        lifetime.Layer(
            services.layerManager,
            spinner.layerableElements,
            spinner.Stage.Get<SortingLayers>().Find(LayerManager.topLayer)
        );
    }
}
