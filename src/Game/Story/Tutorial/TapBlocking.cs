using Tessaro.Engine;

namespace Vantor;

public static class TapBlocking
{
    /// <summary>Above the game and its dialogs, but below errors, which must always be answerable.</summary>
    public const string Layer = "TutorialTop";

    /// <summary>Swallows all taps until the lifetime ends.</summary>
    public static InputBlockerView BlockTaps(this Lifetime lifetime, ScreenServices services, int? layer = null)
    {
        var blocker = lifetime.AddView<InputBlockerView>(
            services.viewManager,
            services.viewDataManager.Get<InputBlockerViewData>()
        );
        lifetime.Layer(services.layerManager, blocker.layerableElements, layer ?? Stage.Current.Get<SortingLayers>().Find(Layer));
        return blocker;
    }
}
