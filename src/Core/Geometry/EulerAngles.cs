using System.Numerics;

namespace Tessaro.Core;

/// <summary>Rotations as three angles in degrees: turned about z first, then x, then y.</summary>
public static class EulerAngles
{
    private const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(this Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    /// <summary>Each from 0 to 360.</summary>
    public static Vector3 ToEulerAngles(this Quaternion rotation)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        var sine = 2 * (w * x - y * z);
        if (MathF.Abs(sine) > 0.99999f) // straight up or down, where the other two turn the same way
            return Positive(new Vector3(MathF.CopySign(90, sine), 2 * MathF.Atan2(y, w) / Degree, 0));

        return Positive(
            new Vector3(
                MathF.Asin(sine) / Degree,
                MathF.Atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y)) / Degree,
                MathF.Atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z)) / Degree
            )
        );
    }

    private static Vector3 Positive(Vector3 angles) => new(Positive(angles.X), Positive(angles.Y), Positive(angles.Z));

    private static float Positive(float angle) => angle < 0 ? angle + 360 : angle;
}
