using Tessaro.Engine;

namespace Vantor;

/// <summary>A bare area that takes taps, so that they don't go to what lies beneath.</summary>
public sealed class RaycastTargetArea : TapArea;
