using Tessaro.Engine;

namespace Vantor;

/// <summary>What all views share: their pictures and their labels, to be layered apart from each other.</summary>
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
