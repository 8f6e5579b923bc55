namespace Tessaro.Engine;

/// <summary>A component that is made with the same view.</summary>
internal sealed class ComponentValue(int component) : AuthoredValue
{
    public override object Make(Making making) => making.Components[component];
}
