/*
 * Lets a rotation be a toggleable setting by turning quaternions into Euler angles, doing the
 * arithmetic on each angle and turning the result back.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>Rotations are added and multiplied angle by angle.</summary>
[Authored]
public sealed class ToggleableQuaternion(ToggleableSettingBehaviour initialBehaviour, Quaternion initialValue)
    : ToggleableSetting<Quaternion>(initialBehaviour, initialValue)
{
    /// <summary>
    /// Identity is passed because a default Quaternion is all zeros, which is no rotation.
    /// </summary>
    public ToggleableQuaternion()
        : this(Quaternion.Identity) { }

    public ToggleableQuaternion(ToggleableSettingBehaviour initialBehaviour)
        : this(initialBehaviour, Quaternion.Identity) { }

    public ToggleableQuaternion(Quaternion initialValue)
        : this(default, initialValue) { }

    protected override Quaternion Negate(Quaternion value) => (-value.ToEulerAngles()).ToRotation();

    protected override Quaternion Add(Quaternion input, Quaternion value) =>
        (input.ToEulerAngles() + value.ToEulerAngles()).ToRotation();

    /// <summary>
    /// Angles of (10, 20, 30) times (2, 1, 0) become (20, 20, 0), which isn't the quaternion
    /// product.
    /// </summary>
    protected override Quaternion Multiply(Quaternion input, Quaternion value) =>
        (input.ToEulerAngles() * value.ToEulerAngles()).ToRotation();
}
