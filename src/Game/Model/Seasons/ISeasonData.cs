namespace Vantor;

public interface ISeasonData : IStaticData, IModifierData, IModifiableData
{
    double startCurrencyAmount { get; }

    string startCurrencyId { get; }

    BusinessSeasonData[] businessSeasonDatas { get; }

    GoalDataSequence[] goalDataSequences { get; }

    int numberOfGoalsRequired { get; }

    string ascensionRewardId { get; }

    ISeason CreateSeason(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager
    );
}
