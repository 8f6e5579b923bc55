using System.Reflection;

namespace Tessaro.Engine;

/// <summary>A method that a clip calls at a certain time.</summary>
internal sealed record ClipCall(float Time, int Target, MethodInfo Method, object?[] Arguments)
{
    public void Run(object target) => Method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Arguments, null);
}
