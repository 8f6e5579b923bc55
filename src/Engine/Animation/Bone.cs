using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A part of a figure that can be moved by itself.</summary>
/// <param name="Parent">The number of the bone that it hangs on; -1 for the figure itself, which is the first.</param>
/// <param name="Joint">What it turns around, measured from the figure's place.</param>
internal sealed record Bone(string Name, int Parent, Vector2 Joint, bool IsShown);
