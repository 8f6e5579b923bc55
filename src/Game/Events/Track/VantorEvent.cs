namespace Vantor;

/// <summary>The event of the content that is played, for the length of one season.</summary>
public sealed class VantorEvent
{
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
        var saved = (VantorEventSavedData)userData.GetSavedData<VantorEventData>(eventData.id, dataManager);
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
        _milestoneTrack?.Cleanup();
        _milestoneTrack = null;
    }
}
