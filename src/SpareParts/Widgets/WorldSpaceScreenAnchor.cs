/*
 * Takes the camera's visible rectangle as the area to fit into.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fits an object into what the camera sees.</summary>
public sealed class WorldSpaceScreenAnchor : AdaptiveTransformBase
{
    protected override bool CanRefresh() => Enabled;

    protected override Rect GetTargetBounds()
    {
        var camera = Stage.Get<Screen>().Camera;
        // OrthographicSize is half the visible height: at 5 and an aspect of 2, the area is 20 by
        // 10.
        var size = new Vector2(camera.Aspect, 1) * (2 * camera.OrthographicSize);
        return new Rect(new Vector2(camera.Position.X, camera.Position.Y) - size / 2, size);
    }
}
