namespace Vantor;

/// <summary>Where a scheme stands between two breakpoints.</summary>
public struct BreakpointProgression(int currentLevelProgression, int nextLevelProgression, int progression)
{
    /// <summary>The customers of the last breakpoint reached; 0 before the first.</summary>
    public int currentLevelProgression = currentLevelProgression;

    /// <summary>The customers of the next breakpoint; of the last one when all are reached.</summary>
    public int nextLevelProgression = nextLevelProgression;

    public int progression = progression;

    public readonly float ProgressionPercent =>
        nextLevelProgression == currentLevelProgression
            ? 0
            : Math.Clamp((progression - currentLevelProgression) / (float)(nextLevelProgression - currentLevelProgression), 0, 1);
}
