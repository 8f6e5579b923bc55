/*
 * Lists a sequence's breakpoints by id and creates the runtime sequence from them.
 */
namespace Vantor;

public interface IBreakpointSequenceData : IStaticData
{
    string[] breakpointIds { get; }

    IBreakpointSequence CreateBreakpointSequence(IDataManager dataManager, IRewardManager rewardManager);
}
