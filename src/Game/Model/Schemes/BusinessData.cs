/*
 * Describes a scheme and builds the running object for it. CreateBusiness hands this record, the
 * balance data, the services and the saved record to a new Business, which reads the characters,
 * the increments and the increment mode back from here. CreateSavedData makes the blank record of
 * the player's progress that such a Business works on.
 */
namespace Vantor;

/// <summary>The record of a scheme.</summary>
public interface IBusinessData : IStaticData, IModifiableData
{
    string[] associatedCharacterIds { get; }

    /// <summary>The scheme's cards; the first is its own card.</summary>
    string[] associatedUpgradeableCurrencyIds { get; }

    /// <summary>How much harder the requirements get with each playthrough. The season brings it from its content.</summary>
    BusinessRequirementIncrementData requirementIncrements { get; set; }

    /// <summary>
    /// Business applies this one mode to prices and card levels alike.
    /// </summary>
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

[GuidReferenceable(typeof(IBusinessData))]
public class BusinessData : IBusinessData
{
    /// <summary>
    /// Leaves the id empty; use Create for a new record that needs one.
    /// </summary>
    public BusinessData() { }

    public BusinessData(string id, string[] associatedCharacterIds, string[] associatedCurrencyIds, bool isContentSpecific)
    {
        this.id = id;
        this.associatedCharacterIds = associatedCharacterIds;
        this.associatedCurrencyIds = associatedCurrencyIds;
        this.isContentSpecific = isContentSpecific;
    }

    /// <summary>A copy is a new record: it gets an id of its own.</summary>
    public BusinessData(BusinessData source)
        : this(NewId.Text(), source.associatedCharacterIds, source.associatedCurrencyIds, source.isContentSpecific) =>
        requirementIncrements = source.requirementIncrements;

    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    public string modifiableId => id;

    /// <summary>An empty entry leaves an empty place among the scheme's characters.</summary>
    [field: CSVDataProviderProperty("Character"), FlatBufferProviderProperty, GuidReference(typeof(ICharacterData))]
    public string[] associatedCharacterIds { get; set; } = [];

    /// <summary>
    /// The buffer knows this list by another name than the property's, and the attribute ties the
    /// two together; renaming the property must leave the buffer names as they are.
    /// </summary>
    [field:
        CSVDataProviderProperty("Currency"),
        FlatBufferProviderProperty(
            "AssociatedUpgradeableCurrencyIds",
            write: "associatedUpgradeableCurrencyIdsOffset",
            writePropertyName: nameof(associatedUpgradeableCurrencyIds)
        ),
        GuidReference(typeof(ICurrencyData))
    ]
    public string[] associatedCurrencyIds { get; set; } = [];

    /// <summary>
    /// The same array under the interface's name, so a change to an element shows in both.
    /// </summary>
    public string[] associatedUpgradeableCurrencyIds => associatedCurrencyIds;

    /// <summary>
    /// True is stated both for the CSV provider and for records made in code; change the two
    /// together.
    /// </summary>
    [field: CSVDataProviderProperty(defaultValue: "true"), FlatBufferProviderProperty]
    public bool isContentSpecific { get; set; } = true;

    /// <summary>
    /// Carries none of the provider attributes that the loaded properties have. Until it is set,
    /// Business reads a default object.
    /// </summary>
    public BusinessRequirementIncrementData requirementIncrements { get; set; } = new();

    public IncrementMode incrementMode => IncrementMode.Multiplicative;

    public static BusinessData Create() => new() { id = NewId.Text() };

    public virtual ISavedData CreateSavedData() => new BusinessSavedData();

    /// <summary>
    /// Each call makes a separate Business over the saved data it is given, so two calls with the
    /// same record would both act on it. An override can return another type, which
    /// VantorIncrementBusinessProgressionAction needs: its Do accepts only a VantorScheme.
    /// </summary>
    public virtual IBusiness CreateBusiness(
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
    ) =>
        new Business(
            new BusinessParameters(
                dataManager,
                currencyManager,
                economy,
                rewardManager,
                actionManager,
                timerService,
                userData,
                this,
                businessBalanceData,
                breakpointSequenceData,
                difficultyManager,
                businessSavedData
            )
        );
}
