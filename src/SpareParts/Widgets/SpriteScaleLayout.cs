using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Scales a sprite of one unit to the size of a rectangle: its own, or that of another object.</summary>
public sealed class SpriteScaleLayout : Component
{
    [Authored]
    private Transform? transformScaleControl;

    [Authored]
    private Sprite? spriteRenderer;

    protected override void OnCreated() => UpdateScale();

    protected override void OnRectChanged() => UpdateScale();

    private void UpdateScale()
    {
        if (spriteRenderer is not { } sprite)
            return;

        if (sprite.Mode is not SpriteMode.Simple)
        {
            Log.Error($"SpriteScaleLayout can't apply to {Object.Name} sprite uses unsupported draw mode {sprite.Mode}", this);
            return;
        }

        var size = (transformScaleControl ?? Transform).Size;
        sprite.Transform.LocalScale = new Vector3(size, sprite.Transform.LocalScale.Z);
    }
}
