/*
 * Gives the fitting logic of its base class a container's world bounds to work with, and can put
 * the stretch into a sliced sprite's size instead of its scale.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fits a sprite into another object's rectangle.</summary>
public sealed class SpriteTransform : AdaptiveTransformBase
{
    [Authored]
    private Transform? containerRectTransform;

    [Authored]
    private bool scaleUsingSlicedSpriteSize;

    protected override bool CanRefresh() => Enabled && containerRectTransform is not null;

    protected override Rect GetTargetBounds() => containerRectTransform!.WorldBounds;

    /// <summary>A sliced sprite grows without stretching its edges.</summary>
    protected override void ApplyScaling(Vector2 newScale)
    {
        if (scaleUsingSlicedSpriteSize && TargetRenderer is Sprite { Mode: SpriteMode.Sliced } sprite)
        {
            // The new scale is absolute, so dividing by the present one leaves the growth: from 2
            // to 3 the size grows by 1.5.
            sprite.Transform.Size *= newScale / new Vector2(Transform.LocalScale.X, Transform.LocalScale.Y);
        }
        else
        {
            base.ApplyScaling(newScale);
        }
    }
}
