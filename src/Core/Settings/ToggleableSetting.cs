/*
 * Changes an input value by a stored one, in one of three ways, for floats, vectors and rotations.
 * The abstract base holds the on/off flag, the behaviour and the value; Evaluate negates the value
 * if asked and then picks the operation by the behaviour. The sealed types supply Negate, Add and
 * Multiply for their kind of value. Evaluate doesn't look at the flag, so a setting that is
 * switched off still takes effect if a caller applies it.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>What a setting does to the value that it is applied to.</summary>
public enum ToggleableSettingBehaviour
{
    /// <summary>
    /// Zero makes this the default, which the constructors without a behaviour rely on.
    /// </summary>
    Override = 0,
    Additive = 1,
    Multiplicative = 2,
}

/// <summary>A value that a view can carry beside a normal one, for instance for some devices only.</summary>
public abstract class ToggleableSetting<T>
{
    /// <summary>
    /// No constructor sets this, so a new setting starts switched off.
    /// </summary>
    [Authored("enabled")]
    private bool _enabled;

    [Authored("behaviour")]
    private ToggleableSettingBehaviour _behaviour;

    [Authored("value")]
    private T _value;

    protected ToggleableSetting(ToggleableSettingBehaviour initialBehaviour, T initialValue)
    {
        _behaviour = initialBehaviour;
        _value = initialValue;
    }

    /// <summary>Ask this before applying the setting.</summary>
    public bool enabled
    {
        get => _enabled;
        set => _enabled = value;
    }

    /// <summary>
    /// Has no setter: a caller can change enabled and value later, but not the behaviour.
    /// </summary>
    public ToggleableSettingBehaviour behaviour => _behaviour;

    public T value
    {
        get => _value;
        set => _value = value;
    }

    /// <param name="flip">Whether the setting counts the other way round, as margins at the far sides do.</param>
    public T Evaluate(T inputValue, bool flip = false)
    {
        // Negated into a local, so the stored value stays as it is. With an input of 100 and a
        // value of 10, flip makes Additive give 90, Override -10 and Multiplicative -1000.
        var applied = flip ? Negate(value) : value;
        // A number that the enum doesn't name, as a cast can make, throws instead of passing the
        // input through.
        return behaviour switch
        {
            ToggleableSettingBehaviour.Override => applied,
            ToggleableSettingBehaviour.Additive => Add(inputValue, applied),
            ToggleableSettingBehaviour.Multiplicative => Multiply(inputValue, applied),
            _ => throw new NotImplementedException($"{GetType().Name} does not know how to handle behaviour: {behaviour}"),
        };
    }

    protected abstract T Negate(T value);

    protected abstract T Add(T input, T value);

    protected abstract T Multiply(T input, T value);
}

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
    /// Works on each component: (2, 3) times (4, 5) gives (8, 15).
    /// </summary>
    protected override Vector2 Multiply(Vector2 input, Vector2 value) => input * value;
}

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

    protected override Vector3 Multiply(Vector3 input, Vector3 value) => input * value;
}

/// <summary>Rotations are added and multiplied angle by angle.</summary>
[Authored]
public sealed class ToggleableQuaternion(ToggleableSettingBehaviour initialBehaviour, Quaternion initialValue)
    : ToggleableSetting<Quaternion>(initialBehaviour, initialValue)
{
    /// <summary>
    /// A default Quaternion is all zeros and no rotation, so Identity stands in wherever no value
    /// is given.
    /// </summary>
    public ToggleableQuaternion()
        : this(Quaternion.Identity) { }

    public ToggleableQuaternion(ToggleableSettingBehaviour initialBehaviour)
        : this(initialBehaviour, Quaternion.Identity) { }

    public ToggleableQuaternion(Quaternion initialValue)
        : this(default, initialValue) { }

    /// <summary>
    /// Negating the angles one by one isn't in general the same as taking the inverse rotation.
    /// </summary>
    protected override Quaternion Negate(Quaternion value) => (-value.ToEulerAngles()).ToRotation();

    protected override Quaternion Add(Quaternion input, Quaternion value) =>
        (input.ToEulerAngles() + value.ToEulerAngles()).ToRotation();

    protected override Quaternion Multiply(Quaternion input, Quaternion value) =>
        (input.ToEulerAngles() * value.ToEulerAngles()).ToRotation();
}
