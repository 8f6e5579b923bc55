namespace Vantor;

/// <summary>The record of a scheme.</summary>
public interface IBusinessData : IStaticData, IModifiableData
{
    string[] associatedCharacterIds { get; }

    /// <summary>The scheme's cards; the first is its own card.</summary>
    string[] associatedUpgradeableCurrencyIds { get; }

    /// <summary>How much harder the requirements get with each playthrough. The season brings it from its content.</summary>
    BusinessRequirementIncrementData requirementIncrements { get; set; }

    IncrementMode incrementMode { get; }

    IBusiness CreateBusiness(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IRewardManager rewardManager,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBusinessBalanceData businessBalanceData,
        IBreakpointSequenceData breakpointSequenceData,
        IDifficultyManager? difficultyManager,
        BusinessSavedData businessSavedData
    );
}
