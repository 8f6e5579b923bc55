using Tessaro.Core;

namespace Vantor;

public readonly struct ContentParameters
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
    public readonly ContentSavedData contentSavedData;

    public ContentParameters(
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
        ContentSavedData contentSavedData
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
            difficultyManager,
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
}
