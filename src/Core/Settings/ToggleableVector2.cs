/*
 * Supplies the Vector2 arithmetic that ToggleableSetting.Evaluate calls, each operation working on
 * X and Y separately.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

[Authored]
public sealed class ToggleableVector2(ToggleableSettingBehaviour initialBehaviour = default, Vector2 initialValue = default)
    : ToggleableSetting<Vector2>(initialBehaviour, initialValue)
{
    public ToggleableVector2()
        : this(default(Vector2)) { }

    public ToggleableVector2(Vector2 initialValue)
        : this(default, initialValue) { }

    protected override Vector2 Negate(Vector2 value) => -value;

    protected override Vector2 Add(Vector2 input, Vector2 value) => input + value;

    /// <summary>
    /// The product is taken per component and isn't a dot product: (2, 3) times (4, 5) gives (8,
    /// 15).
    /// </summary>
    protected override Vector2 Multiply(Vector2 input, Vector2 value) => input * value;
}
