/*
 * Ties an event's static data, saved progress and milestone track together for a season.
 * CreateVantorEvent builds a VantorEvent, which fetches the saved record by the event's id and
 * lays a MilestoneTrack over it. The track listens to its currency at once but counts gains only
 * after Activate, writing them to VantorEventSavedData. Cleanup ends the track, and from then on
 * milestoneTrack and the members that go through it throw.
 */
namespace Vantor;

/// <summary>The event of the content that is played, for the length of one season.</summary>
public sealed class VantorEvent
{
    /// <summary>
    /// Null once Cleanup has run, which is how milestoneTrack knows that the event is over.
    /// </summary>
    private MilestoneTrack? _milestoneTrack;

    public VantorEvent(
        VantorEventData eventData,
        IDataManager dataManager,
        ISeason season,
        IUserData userData,
        ITimerService timerService,
        IActionManager actionManager
    )
    {
        this.eventData = eventData;
        // The cast holds only for a record of the type that CreateSavedData returns.
        var saved = (VantorEventSavedData)userData.GetSavedData<VantorEventData>(eventData.id, dataManager);
        // The track resumes at the saved index inside its own constructor, before anyone can
        // subscribe, so that first onMilestoneStart or onAllMilestonesComplete reaches no handler.
        // Callers read activeMilestone instead.
        _milestoneTrack = new MilestoneTrack(eventData, saved, season, timerService, actionManager);
    }

    public VantorEventData eventData { get; }

    public MilestoneTrack milestoneTrack =>
        _milestoneTrack ?? throw new InvalidOperationException("The event has been unloaded.");

    public void Activate() => milestoneTrack.Activate();

    public int GetMilestoneIndex(Milestone milestone) => milestoneTrack.GetMilestoneIndex(milestone);

    public void Deactivate() => Cleanup();

    public void Cleanup()
    {
        // Must come before the reference is dropped: it unsubscribes the track from the currency,
        // which would otherwise go on calling it. The null check lets Cleanup run again after
        // Deactivate.
        _milestoneTrack?.Cleanup();
        _milestoneTrack = null;
    }
}

/// <summary>A timed event: a track of milestones over one currency.</summary>
[DataProviderGenerator("VantorEventData", automap: true)]
[GuidReferenceable(typeof(IVantorEventData))]
public sealed class VantorEventData : IVantorStaticData, IVantorEventData
{
    public VantorEventData() { }

    /// <summary>
    /// Copies the settable values but takes a new id. The milestone array is shared with the
    /// source, not cloned.
    /// </summary>
    public VantorEventData(VantorEventData other)
    {
        id = NewId.Text();
        dataName = other.dataName;
        name = other.name;
        milestoneCurrencyId = other.milestoneCurrencyId;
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

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public MilestoneData[] milestoneDatas { get; set; } = [];

    [field: CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string requiredEpisodeId { get; set; } = "";

    /// <summary>How many of the first milestones are main ones. The others are a bonus.</summary>
    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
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

    /// <summary>
    /// The parameterless constructor leaves id empty, so new data made in code gets its id here.
    /// </summary>
    public static VantorEventData Create() => new() { id = NewId.Text() };
}

public interface IVantorEventData;

/// <summary>How far the player is in one event.</summary>
public sealed class VantorEventSavedData : SavedRecord
{
    /// <summary>From 0; the number of milestones once all are complete.</summary>
    public int activeMilestoneIndex { get; private set; }

    /// <summary>All that was gained of the event's currency since it began.</summary>
    public double collectionProgress { get; private set; }

    /// <summary>
    /// Adds without a check of its own; MilestoneTrack passes only gains above 0.
    /// </summary>
    public void Progress(double amount) => collectionProgress += amount;

    public void SetActiveMilestone(int index) => activeMilestoneIndex = index;

    /// <summary>
    /// Each property hands in its current value and takes back the result. The field names come
    /// from nameof, so renaming a property also changes the name its value is saved under.
    /// </summary>
    protected override void Exchange(SavedFields fields)
    {
        activeMilestoneIndex = fields.Int(nameof(activeMilestoneIndex), activeMilestoneIndex);
        collectionProgress = fields.Double(nameof(collectionProgress), collectionProgress);
    }
}
