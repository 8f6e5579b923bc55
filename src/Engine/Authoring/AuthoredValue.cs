namespace Tessaro.Engine;

/// <summary>What a file gives to a field, ready to be put there once for each object made.</summary>
internal abstract class AuthoredValue
{
    public abstract object? Make(Making making);
}
