namespace Tessaro.Core;

/// <summary>One setting. Its kind never changes.</summary>
public abstract class AbstractProjectPrefEntry
{
    public abstract string GetKey();

    public abstract object GetValue();

    public abstract void SetValue(object value);
}
