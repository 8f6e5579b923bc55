namespace Vantor;

[DataProviderGenerator("VantorSchemeData")]
public class VantorSchemeData : BusinessData, IVantorStaticData
{
    public VantorSchemeData() { }

    public VantorSchemeData(string id, string[] associatedCharacterIds, string[] associatedCurrencyIds, bool isContentSpecific)
        : base(id, associatedCharacterIds, associatedCurrencyIds, isContentSpecific) { }

    public VantorSchemeData(VantorSchemeData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    public static new VantorSchemeData Create() => new() { id = NewId.Text() };

    public override ISavedData CreateSavedData() => new VantorSchemeSavedData();

    public override IBusiness CreateBusiness(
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
        new VantorScheme(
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
