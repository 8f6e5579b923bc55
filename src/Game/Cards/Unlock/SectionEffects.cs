using Tessaro.Engine;

namespace Vantor;

internal static class SectionEffects
{
    /// <summary>An effect above all that the set holds so far. A dialog is layered only once, so a later effect waits inactive.</summary>
    public static SceneObject AddEffect<TData>(
        this Lifetime lifetime,
        ScreenServices services,
        Transform parent,
        LayerableComponentSet set
    )
        where TData : class, IViewData
    {
        var effect = lifetime.AddView<ViewTemplate, TData>(services, parent);
        set.Stack(effect.layerableElements);
        return effect.Object;
    }
}
