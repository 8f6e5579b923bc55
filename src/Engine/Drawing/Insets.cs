namespace Tessaro.Engine;

/// <summary>How far the edges reach in that keep their size when a picture is stretched, in layout units.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom);
