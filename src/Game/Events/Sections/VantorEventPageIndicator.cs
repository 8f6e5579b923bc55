using Tessaro.Engine;

namespace Vantor;

/// <summary>The dot of one page.</summary>
public sealed class VantorEventPageIndicator : Component
{
    [Authored]
    private LayerableComponentSet _layerableElements = new();

    [Authored]
    private Sprite sprite = null!;

    public LayerableComponentSet layerableElements => _layerableElements;

    public void UpdateSpriteTint(Colour tint) => sprite.Colour = tint;
}
