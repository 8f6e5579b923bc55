using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>What a setting does to the value that it is applied to.</summary>
public enum ToggleableSettingBehaviour
{
    Override = 0,
    Additive = 1,
    Multiplicative = 2,
}

/// <summary>A value that a view can carry beside a normal one, for instance for some devices only.</summary>
public abstract class ToggleableSetting<T>
{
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

    public ToggleableSettingBehaviour behaviour => _behaviour;

    public T value
    {
        get => _value;
        set => _value = value;
    }

    /// <param name="flip">Whether the setting counts the other way round, as margins at the far sides do.</param>
    public T Evaluate(T inputValue, bool flip = false)
    {
        var applied = flip ? Negate(value) : value;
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
