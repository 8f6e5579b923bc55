namespace Tessaro.Engine;

/// <summary>How a stretch of text looks. Without a colour it has the label's.</summary>
internal readonly record struct TextStyle(float Size, Colour? Colour = null, bool StaysTogether = false);
