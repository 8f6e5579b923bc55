namespace Tessaro.Engine;

/// <summary>Something of an object that clips can change.</summary>
internal sealed record Property<T>(Func<object, T> Get, Action<object, T> Set);
