/*
 * Describes one timed event as static data, from which its two runtime parts are made:
 * CreateSavedData gives the record of the player's progress, and CreateVantorEvent the running
 * event, which looks that record up by id. MilestoneTrack reads the currency id and the milestones
 * when it is built, so both must be set by then.
 */
namespace Vantor;

/// <summary>A timed event: a track of milestones over one currency.</summary>
[DataProviderGenerator("VantorEventData", automap: true)]
[GuidReferenceable(typeof(IVantorEventData))]
public sealed class VantorEventData : IVantorStaticData, IVantorEventData
{
    public VantorEventData() { }

    public VantorEventData(VantorEventData other)
    {
        // Saved progress is looked up by id, so a new one keeps the copy's progress apart from the
        // source's.
        id = NewId.Text();
        dataName = other.dataName;
        name = other.name;
        milestoneCurrencyId = other.milestoneCurrencyId;
        // Shares the array: changing a MilestoneData through the copy changes it for the source
        // too.
        milestoneDatas = other.milestoneDatas;
        requiredEpisodeId = other.requiredEpisodeId;
        mainMilestoneAmount = other.mainMilestoneAmount;
    }

    [field: CSVDataProviderProperty("VantorEvent"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => dataName;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string name { get; set; } = "";

    /// <summary>Gains of this currency move the player along the track.</summary>
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string milestoneCurrencyId { get; set; } = "";

    /// <summary>
    /// Order matters, as each milestone starts at the sum of the amounts before it: 100, 50 and 200
    /// start at 0, 100 and 150.
    /// </summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public MilestoneData[] milestoneDatas { get; set; } = [];

    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string requiredEpisodeId { get; set; } = "";

    /// <summary>How many of the first milestones are main ones. The others are a bonus.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int mainMilestoneAmount { get; set; }

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() => new VantorEventSavedData();

    public VantorEvent CreateVantorEvent(
        IDataManager dataManager,
        ISeason season,
        IUserData userData,
        ITimerService timerService,
        IActionManager actionManager
    ) => new(this, dataManager, season, userData, timerService, actionManager);

    public static VantorEventData Create() => new() { id = NewId.Text() };
}
