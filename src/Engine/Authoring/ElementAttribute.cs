namespace Tessaro.Engine;

internal sealed record ElementAttribute(string Name, string Value, Place Place);
