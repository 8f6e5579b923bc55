using System.Reflection;

namespace Tessaro.Engine;

/// <summary>Calls a method without parameters on a component of the same view.</summary>
internal sealed class CallValue(int component, MethodInfo method) : AuthoredValue
{
    public override object Make(Making making) => method.CreateDelegate<Action>(making.Components[component]);
}
