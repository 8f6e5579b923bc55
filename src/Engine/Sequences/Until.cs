namespace Tessaro.Engine;

/// <summary>Yielded by a sequence to wait until a condition holds; it is asked once a frame.</summary>
public sealed record Until(Func<bool> Condition);
