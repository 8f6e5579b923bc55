namespace Tessaro.Engine;

/// <param name="t">Elapsed time.</param>
/// <param name="b">Value at the start.</param>
/// <param name="c">Change until the end.</param>
/// <param name="d">Duration.</param>
public delegate float EaseDelegate(float t, float b, float c, float d);
