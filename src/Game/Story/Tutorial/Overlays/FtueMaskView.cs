using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A hole in the tutorial's darkness, perhaps with a rim. It follows the element that it shows.</summary>
public sealed class FtueMaskView : HideableView
{
    /// <summary>Leaves room for the rim above an element at the window's upper edge.</summary>
    private const float RimWidth = 10;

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

    /// <summary>The edges belong to it.</summary>
    public bool ContainsWorldPoint(Vector2 worldPoint)
    {
        var away = Vector2.Abs(worldPoint - spriteMask.Bounds.Centre);
        return away.X <= spriteMask.Bounds.Size.X / 2 && away.Y <= spriteMask.Bounds.Size.Y / 2;
    }

    protected override void OnLateUpdate()
    {
        if (!targetArea.Object.IsAlive)
            return;

        var (bounds, scale) = (targetArea.WorldBounds, Transform.WorldScale.X);
        var top = Math.Min(bounds.Top, Stage.Get<Screen>().View.Top - RimWidth * scale);
        Transform.Position = new Vector3(bounds.Centre.X, (top + bounds.Bottom) / 2, 0);
        Transform.Size = new Vector2(bounds.Width, top - bounds.Bottom) / scale;
    }
}

[Authored]
public sealed class FtueMaskViewData : ViewDataTemplate;
