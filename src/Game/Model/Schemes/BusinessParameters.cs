/*
 * Bundles the services, static data and saved record of one scheme, so that they travel as a
 * single argument. The constructor runs the null check first and then stores the references.
 * Copying the struct copies only those references, so all copies share one BusinessSavedData and
 * see each other's changes to it. A default instance skips the constructor and holds nothing but
 * nulls.
 */
using Tessaro.Core;

namespace Vantor;

/// <summary>Everything that a scheme is made from.</summary>
public readonly struct BusinessParameters
{
    public readonly IDataManager dataManager;
    public readonly ICurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly IRewardManager rewardManager;
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly IUserData userData;
    public readonly IBusinessData businessData;
    public readonly IBusinessBalanceData businessBalanceData;
    public readonly IBreakpointSequenceData breakpointSequenceData;
    /// <summary>
    /// The one optional member: readers must handle null.
    /// </summary>
    public readonly IDifficultyManager? difficultyManager;
    public readonly BusinessSavedData businessSavedData;

    public BusinessParameters(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IRewardManager rewardManager,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBusinessData businessData,
        IBusinessBalanceData businessBalanceData,
        IBreakpointSequenceData breakpointSequenceData,
        IDifficultyManager? difficultyManager,
        BusinessSavedData businessSavedData
    )
    {
        // difficultyManager is left out of this list because null is allowed for it. A new
        // required parameter must be added here as well as to the assignments below, or a null
        // would be stored unnoticed.
        CodeStructureUtilities.EnforceNoNullParameters(
            dataManager,
            currencyManager,
            economy,
            rewardManager,
            actionManager,
            timerService,
            userData,
            businessData,
            businessBalanceData,
            breakpointSequenceData,
            businessSavedData
        );
        this.dataManager = dataManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.rewardManager = rewardManager;
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.userData = userData;
        this.businessData = businessData;
        this.businessBalanceData = businessBalanceData;
        this.breakpointSequenceData = breakpointSequenceData;
        this.difficultyManager = difficultyManager;
        this.businessSavedData = businessSavedData;
    }
}
