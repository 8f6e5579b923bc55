namespace Vantor;

public class BreakpointSequence : IBreakpointSequence
{
    public BreakpointSequence(BreakpointSequenceParameters parameters)
    {
        breakpointSequenceData = parameters.breakpointSequenceData;
        breakpoints = Array.ConvertAll(breakpointSequenceData.breakpointIds, id =>
            parameters.dataManager.GetData<IBreakpointData>(id).CreateBreakpoint(parameters.rewardManager)
        );
    }

    public IBreakpointSequenceData breakpointSequenceData { get; }

    public IBreakpoint[] breakpoints { get; }

    public IBreakpoint? GetBreakpoint(int breakpointLevel) =>
        breakpointLevel < 0 || breakpoints.Length == 0 ? null : breakpoints[Math.Min(breakpointLevel, breakpoints.Length - 1)];

    public int GetBreakpointLevel(int breakpointLevel, int progression)
    {
        while (breakpointLevel < breakpoints.Length && progression >= GetBreakpointProgression(breakpointLevel))
            breakpointLevel++;
        return breakpointLevel;
    }

    public int GetBreakpointProgression(int breakpointLevel) =>
        GetBreakpoint(breakpointLevel)?.breakpointData.progressAmount ?? 0;
}
