namespace Vantor;

public interface IBreakpointData : IStaticData
{
    /// <summary>The scheme's number of customers that reaches this breakpoint.</summary>
    int progressAmount { get; }

    string rewardId { get; }

    IBreakpoint CreateBreakpoint(IRewardManager rewardManager);
}
