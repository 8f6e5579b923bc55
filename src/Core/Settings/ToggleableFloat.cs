/*
 * Supplies the float arithmetic that ToggleableSetting.Evaluate calls for flipping, adding and
 * multiplying.
 */
using Tessaro.Engine;

namespace Tessaro.Core;

[Authored]
public sealed class ToggleableFloat(ToggleableSettingBehaviour initialBehaviour = default, float initialValue = default)
    : ToggleableSetting<float>(initialBehaviour, initialValue)
{
    /// <summary>
    /// The typed default picks the constructor that takes a value; a bare default would fit the
    /// behaviour as well.
    /// </summary>
    public ToggleableFloat()
        : this(default(float)) { }

    public ToggleableFloat(float initialValue)
        : this(default, initialValue) { }

    protected override float Negate(float value) => -value;

    protected override float Add(float input, float value) => input + value;

    protected override float Multiply(float input, float value) => input * value;
}
