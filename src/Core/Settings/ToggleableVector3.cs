/*
 * Supplies the Vector3 arithmetic that ToggleableSetting.Evaluate calls, each operation working on
 * X, Y and Z separately.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

[Authored]
public sealed class ToggleableVector3(ToggleableSettingBehaviour initialBehaviour = default, Vector3 initialValue = default)
    : ToggleableSetting<Vector3>(initialBehaviour, initialValue)
{
    public ToggleableVector3()
        : this(default(Vector3)) { }

    public ToggleableVector3(Vector3 initialValue)
        : this(default, initialValue) { }

    protected override Vector3 Negate(Vector3 value) => -value;

    protected override Vector3 Add(Vector3 input, Vector3 value) => input + value;

    /// <summary>
    /// The product is taken per component and is neither dot nor cross product: (1, 2, 3) times (4,
    /// 5, 6) gives (4, 10, 18).
    /// </summary>
    protected override Vector3 Multiply(Vector3 input, Vector3 value) => input * value;
}
