namespace Tessaro.Engine;

/// <param name="Adapts">Attributes that conditions may change.</param>
internal sealed record ObjectPlan(string Name, int Parent, bool IsActive, Layout Layout, List<string>? Adapts);
