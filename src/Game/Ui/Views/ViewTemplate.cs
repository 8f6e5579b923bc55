using Tessaro.Engine;

namespace Vantor;

/// <summary>The base of all views. It keeps pictures and labels in two sets, so they can be layered separately.</summary>
public class ViewTemplate : LivingComponent, IView
{
    [Authored]
    protected LayerableComponentSet _layerableElements = new();

    [Authored]
    protected LayerableComponentSet _layerableText = new();

    public SceneObject gameObject => Object;

    public ILayerable layerableElements => _layerableElements;

    public ILayerable layerableText => _layerableText;

    public virtual void Cleanup() { }
}
