namespace Tessaro.Engine;

/// <summary>A part of a texture in its pixels, measured from the upper left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height);
