using Tessaro.Core;

namespace Vantor;

public readonly struct SeasonParameters
{
    public readonly IUserData userData;
    public readonly IRewardManager rewardManager;
    public readonly ICurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly IDataManager dataManager;
    public readonly IActionManager actionManager;
    public readonly ISeasonData seasonData;
    public readonly IDifficultyManager difficultyManager;

    public SeasonParameters(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager,
        ISeasonData seasonData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(
            userData,
            rewardManager,
            currencyManager,
            economy,
            dataManager,
            actionManager,
            difficultyManager,
            seasonData
        );
        this.userData = userData;
        this.rewardManager = rewardManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.dataManager = dataManager;
        this.actionManager = actionManager;
        this.difficultyManager = difficultyManager;
        this.seasonData = seasonData;
    }
}
