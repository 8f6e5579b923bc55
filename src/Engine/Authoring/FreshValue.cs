namespace Tessaro.Engine;

/// <summary>Made anew each time, since its owner may change it or keep something in it.</summary>
internal sealed class FreshValue(Func<object?> make) : AuthoredValue
{
    public override object? Make(Making making) => make();
}
