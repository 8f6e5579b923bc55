namespace Vantor;

/// <summary>The breakpoints of one scheme in one season, from the first to the last.</summary>
public interface IBreakpointSequence
{
    IBreakpointSequenceData breakpointSequenceData { get; }

    IBreakpoint[] breakpoints { get; }

    /// <summary>The breakpoint at the level, the last one for any level past the end, none below 0.</summary>
    IBreakpoint? GetBreakpoint(int breakpointLevel);

    /// <summary>The level that a scheme of this level has with this many customers. A level never falls.</summary>
    int GetBreakpointLevel(int breakpointLevel, int progression);

    /// <summary>The customers that the breakpoint at the level asks for; 0 below the first.</summary>
    int GetBreakpointProgression(int breakpointLevel);
}
