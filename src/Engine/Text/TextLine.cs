namespace Tessaro.Engine;

/// <summary>The pieces from <paramref name="Start"/> up to <paramref name="End"/>, which isn't among them.</summary>
internal readonly record struct TextLine(int Start, int End, float Width, float FontSize);
