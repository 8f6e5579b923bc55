/*
 * Bundles what a breakpoint sequence is built from, and passes all three references through a null
 * check before storing them. Code that needs them filled has to use the constructor:
 * default(BreakpointSequenceParameters) skips it and leaves the fields null.
 */
using Tessaro.Core;

namespace Vantor;

public readonly struct BreakpointSequenceParameters
{
    public readonly IBreakpointSequenceData breakpointSequenceData;
    public readonly IDataManager dataManager;
    public readonly IRewardManager rewardManager;

    public BreakpointSequenceParameters(
        IBreakpointSequenceData breakpointSequenceData,
        IDataManager dataManager,
        IRewardManager rewardManager
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(breakpointSequenceData, dataManager, rewardManager);
        this.breakpointSequenceData = breakpointSequenceData;
        this.dataManager = dataManager;
        this.rewardManager = rewardManager;
    }
}
