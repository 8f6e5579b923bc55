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

    /// <summary>Draws a child view with this one, above all that it shows so far. Call it before this view is layered.</summary>
    protected void StackChild(ViewTemplate child)
    {
        _layerableElements.Stack(child.layerableElements);
        _layerableText.Stack(child.layerableText);
    }
}
