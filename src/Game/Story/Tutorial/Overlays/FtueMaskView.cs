using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A hole in the tutorial's darkness, perhaps with a rim. It follows the element that it shows.</summary>
public sealed class FtueMaskView : HideableView
{
    [Authored]
    private Mask spriteMask = null!;

    [Authored]
    private Sprite overlaySprite = null!;

    private Transform targetArea = null!;

    public void Init(Transform targetArea, Picture? sprite, bool nineSlice)
    {
        this.targetArea = targetArea;
        (overlaySprite.Picture, overlaySprite.Enabled) = (sprite, sprite is not null);
        overlaySprite.Mode = nineSlice ? SpriteMode.Sliced : SpriteMode.Simple;
        OnLateUpdate();
    }

    public bool ContainsWorldPoint(Vector2 worldPoint) => spriteMask.Bounds.Contains(worldPoint);

    protected override void OnLateUpdate()
    {
        if (!targetArea.Object.IsAlive)
            return;

        var bounds = targetArea.WorldBounds;
        Transform.Position = new Vector3(bounds.Centre, 0);
        Transform.Size = bounds.Size / Transform.WorldScale.X;
    }
}
