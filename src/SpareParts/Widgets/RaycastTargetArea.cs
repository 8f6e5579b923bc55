using Tessaro.Engine;

namespace Vantor;

/// <summary>An invisible area that takes clicks, so they don't reach what lies beneath.</summary>
public sealed class RaycastTargetArea : TapArea;
