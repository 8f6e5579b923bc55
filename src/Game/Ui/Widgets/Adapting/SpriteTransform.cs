using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fits a sprite into another object's rectangle.</summary>
public sealed class SpriteTransform : AdaptiveTransformBase
{
    [Authored] private Transform? _containerRectTransform;
    [Authored] private bool _scaleUsingSlicedSpriteSize;

    protected override bool CanRefresh() => Enabled && _containerRectTransform is not null;

    protected override Rect GetTargetBounds() => _containerRectTransform!.WorldBounds;

    /// <summary>A sliced sprite grows without stretching its edges.</summary>
    protected override void ApplyScaling(Vector2 newScale)
    {
        if (_scaleUsingSlicedSpriteSize && TargetRenderer is Sprite { Mode: SpriteMode.Sliced } sprite)
        {
            sprite.Transform.Size *= newScale / new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        }
        else
        {
            base.ApplyScaling(newScale);
        }
    }
}
