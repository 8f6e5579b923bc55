/*
 * Carries the services and the saved record of one content as a single value, so that they can be
 * passed as one argument. The constructor hands references to EnforceNoNullParameters before it
 * stores them, and no field can be reassigned afterwards. The implicit conversion passes the same
 * references on, so the value can be given where ContentParameters are asked for. Being a struct,
 * it also has a default value that skips the constructor and holds only nulls.
 */
using Tessaro.Core;

namespace Vantor;

/// <summary>The parameters of the game's own contents, whose saved record holds more.</summary>
public readonly struct VantorContentParameters
{
    public readonly IUserData userData;
    public readonly IContentManager contentManager;
    public readonly IRewardManager rewardManager;
    public readonly ICurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly IDataManager dataManager;
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly IContentData contentData;
    public readonly IDifficultyManager difficultyManager;
    /// <summary>
    /// Typed as the game's own record, so that crates, ads and offers can be reached without a
    /// cast.
    /// </summary>
    public readonly VantorContentSavedData contentSavedData;

    public VantorContentParameters(
        IUserData userData,
        IContentManager contentManager,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        ITimerService timerService,
        IContentData contentData,
        IDifficultyManager difficultyManager,
        VantorContentSavedData contentSavedData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(
            userData,
            contentManager,
            rewardManager,
            currencyManager,
            economy,
            dataManager,
            actionManager,
            timerService,
            contentData,
            contentSavedData
        );
        this.userData = userData;
        this.contentManager = contentManager;
        this.rewardManager = rewardManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.dataManager = dataManager;
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.contentData = contentData;
        this.difficultyManager = difficultyManager;
        this.contentSavedData = contentSavedData;
    }

    /// <summary>
    /// A struct can't inherit from another type, so this conversion does what a base class would
    /// do. It hands over the saved record itself and not a copy.
    /// </summary>
    public static implicit operator ContentParameters(VantorContentParameters own) =>
        new(
            own.userData,
            own.contentManager,
            own.rewardManager,
            own.currencyManager,
            own.economy,
            own.dataManager,
            own.actionManager,
            own.timerService,
            own.contentData,
            own.difficultyManager,
            own.contentSavedData
        );
}
