/*
 * Holds one setting's key and typed value, and offers the value as an object to code that doesn't
 * know its type.
 */
namespace Tessaro.Core;

/// <inheritdoc/>
public abstract class ProjectPrefEntry<T> : AbstractProjectPrefEntry
    where T : notnull
{
    public string key = "";
    public T value = default!;

    public override string GetKey() => key;

    public override object GetValue() => value;

    /// <summary>
    /// Unboxing needs the exact type: an int handed to a float entry throws InvalidCastException.
    /// </summary>
    public override void SetValue(object value) => this.value = (T)value;
}
