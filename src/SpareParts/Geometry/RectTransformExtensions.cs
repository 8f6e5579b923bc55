using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>An object's rectangle in the world and on the screen.</summary>
public static class RectTransformExtensions
{
    /// <summary>Starts at the top left corner, so the height is negative: y points up.</summary>
    public static Rect GetWorldRect(this Transform rectTransform)
    {
        var (topLeft, bottomRight) = Corners(rectTransform);
        return new Rect(topLeft, bottomRight - topLeft);
    }

    /// <summary>In pixels from the top left corner of the picture, y pointing down.</summary>
    public static Rect GetScreenRect(this Transform rectTransform, Camera camera)
    {
        var (topLeft, bottomRight) = Corners(rectTransform);
        var start = FromTop(topLeft);
        return new Rect(start, FromTop(bottomRight) - start);

        Vector2 FromTop(Vector2 inWorld)
        {
            var point = camera.ToScreen(inWorld);
            return point with { Y = camera.PixelSize.Y - point.Y };
        }
    }

    /// <summary>Moves and scales one object's rectangle onto another's.</summary>
    public static Matrix4x4 GetRectTransformFitMatrix(Transform source, Transform target, bool maintainAspectRatio)
    {
        var (from, to) = (source.GetWorldRect(), target.GetWorldRect());
        var scale = to.Size / from.Size;
        if (maintainAspectRatio)
            scale = new Vector2(from.GetAspectRatio() / to.GetAspectRatio() >= 1 ? scale.X : scale.Y);

        var way = source.ToLocal(new Vector3(to.Centre, 0)) - source.ToLocal(new Vector3(from.Centre, 0));
        return Matrix4x4.CreateScale(scale.X, scale.Y, 1) * Matrix4x4.CreateTranslation(way with { Z = 0 });
    }

    private static (Vector2 TopLeft, Vector2 BottomRight) Corners(Transform transform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        transform.GetWorldCorners(corners);
        return (new Vector2(corners[1].X, corners[1].Y), new Vector2(corners[3].X, corners[3].Y));
    }
}
