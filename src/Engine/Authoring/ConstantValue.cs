namespace Tessaro.Engine;

/// <summary>Shared by all: numbers, texts, pictures.</summary>
internal sealed class ConstantValue(object? value) : AuthoredValue
{
    public object? Value => value;

    public override object? Make(Making making) => value;
}
