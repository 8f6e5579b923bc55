/*
 * Finds objects below a transform by name and converts between a transform's local values and a
 * matrix. GetMatrix composes scale, rotation and translation, and SetTransformFromMatrix takes
 * them apart again through Decompose, which GetRotation and GetScale also use.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

public static class TransformExtensions
{
    /// <summary>A child by its name or path, else the first one found the same way further down.</summary>
    public static Transform? RecursiveFind(this Transform transform, string name)
    {
        if (transform.Object.Find(name) is { } child)
            return child.Transform;

        // Select is lazy, so the search goes depth first and stops at the first child whose
        // subtree has a match; null if none has.
        return transform
            .Object.Children.Select(inner => inner.Transform.RecursiveFind(name))
            .FirstOrDefault(static found => found is not null);
    }

    public static Vector3 GetTranslation(this Matrix4x4 matrix) => matrix.Translation;

    public static Quaternion GetRotation(this Matrix4x4 matrix)
    {
        matrix.Decompose(out _, out var rotation, out _);
        return rotation;
    }

    public static Vector3 GetScale(this Matrix4x4 matrix)
    {
        matrix.Decompose(out _, out _, out var scale);
        return scale;
    }

    /// <summary>
    /// Hands out the position first, whereas Matrix4x4.Decompose starts with the scale.
    /// </summary>
    public static void Decompose(
        this Matrix4x4 matrix,
        out Vector3 localPosition,
        out Quaternion localRotation,
        out Vector3 localScale
    ) => Matrix4x4.Decompose(matrix, out localScale, out localRotation, out localPosition);

    /// <summary>
    /// Row vectors meet the left factor first: with scale 2 and translation 5 on x, 1 becomes 7;
    /// the reverse order would give 12.
    /// </summary>
    public static Matrix4x4 GetMatrix(this Transform transform) =>
        Matrix4x4.CreateScale(transform.LocalScale)
        * Matrix4x4.CreateFromQuaternion(transform.LocalRotation)
        * Matrix4x4.CreateTranslation(transform.LocalPosition);

    public static void SetTransformFromMatrix(this Transform transform, Matrix4x4 matrix)
    {
        matrix.Decompose(out var position, out var rotation, out var scale);
        transform.LocalPosition = position;
        transform.LocalRotation = rotation;
        transform.LocalScale = scale;
    }
}
