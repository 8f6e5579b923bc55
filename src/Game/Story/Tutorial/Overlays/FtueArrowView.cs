/*
 * Keeps a tutorial arrow on a moving target. Init stores the target, applies offset and turn once,
 * and places the arrow, after which OnLateUpdate repeats the placing.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

public enum FtueArrowDirection
{
    PointUp = 0,
    PointLeft = 1,
    PointDown = 2,
    PointRight = 3,
}

/// <summary>The hopping arrow. It follows its target, which may scroll, grow or move with the window.</summary>
public sealed class FtueArrowView : ViewTemplate
{
    [Authored]
    private Transform rectTransform = null!;

    private bool useRightPosition;

    public Transform target { get; private set; } = null!;

    public void Init(Transform target, FtueArrowDirection direction, Vector2 offset, bool useRightPosition)
    {
        (this.target, this.useRightPosition) = (target, useRightPosition);
        // Added to the authored offset, so a second Init would move the arrow further.
        rectTransform.Offset += offset;
        // The enum's numbers count quarter turns: PointDown is 2, which gives 180 degrees.
        rectTransform.Turn = (int)direction * 90;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        // An inactive target hides the arrow, which keeps its last position until the target
        // returns.
        rectTransform.Object.IsActiveSelf = target.Object.IsActive;
        if (!target.Object.IsActive)
            return;

        var bounds = target.WorldBounds;
        Transform.Position = new Vector3(useRightPosition ? bounds.Right : bounds.Centre.X, bounds.Centre.Y, 0);
    }
}

[Authored]
public sealed class FtueArrowViewData : ViewDataTemplate;
