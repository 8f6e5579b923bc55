using Tessaro.Engine;

namespace Vantor;

/// <param name="milestone">Null when the track has passed its last one.</param>
public delegate void OnMilestoneUpdateDelegate(Milestone? milestone);

/// <summary>Milestones laid end to end. Every gain of the event's currency moves the player along them.</summary>
public sealed class MilestoneTrack
{
    private readonly VantorEventSavedData saveData;
    private readonly ITimerService timerService;
    private readonly IActionManager actionManager;
    private readonly Milestone[] milestoneList;
    private readonly ICurrency currency;
    private bool isActive;
    private bool verifiedPastPlotpoints;

    public MilestoneTrack(
        VantorEventData vantorEventData,
        VantorEventSavedData saveData,
        ISeason season,
        ITimerService timerService,
        IActionManager actionManager
    )
    {
        (this.vantorEventData, this.saveData) = (vantorEventData, saveData);
        (this.timerService, this.actionManager) = (timerService, actionManager);
        var datas = vantorEventData.milestoneDatas;
        milestoneList = [.. datas.Select((data, i) => data.CreateMilestone(this, datas.Take(i).Sum(one => one.amount), i + 1))];
        currency = season.currencyManager.GetCurrency(vantorEventData.milestoneCurrencyId);
        currency.onCurrencyChanged += HandleCurrencyChanged;
        SetMilestone(saveData.activeMilestoneIndex);
    }

    public event OnMilestoneUpdateDelegate? onMilestoneStart;

    public event OnMilestoneUpdateDelegate? onMilestoneProgress;

    public event OnMilestoneUpdateDelegate? onMilestoneComplete;

    public event OnMilestoneUpdateDelegate? onAllMilestonesComplete;

    public VantorEventData vantorEventData { get; }

    /// <summary>The one being filled; null once all are complete.</summary>
    public Milestone? activeMilestone { get; private set; }

    public IReadOnlyList<Milestone> milestones => milestoneList;

    public int activeMilestoneDisplayIndex => saveData.activeMilestoneIndex + 1;

    public int milestoneCount => milestoneList.Length;

    public bool areAllMilestonesComplete => activeMilestone is null;

    public double totalCurrencyCollected => saveData.collectionProgress;

    /// <summary>Gains count from now on.</summary>
    public void Activate() => isActive = true;

    public void SetMilestone(int index)
    {
        if (index < saveData.activeMilestoneIndex)
            Log.Error($"SetMilestone index of {index} must be greater than activeMilestoneIndex {saveData.activeMilestoneIndex}");

        saveData.SetActiveMilestone(index);
        activeMilestone = milestoneList.ElementAtOrDefault(Math.Max(index, 0));
        (activeMilestone is null ? onAllMilestonesComplete : onMilestoneStart)?.Invoke(activeMilestone);
    }

    /// <summary>The milestone that pays this card or currency; null without one.</summary>
    public Milestone? FindMilestoneOf(string currencyId, IDataManager records) =>
        Array.Find(milestoneList, milestone =>
            records.GetData<IRewardData>(milestone.rewardId) is CurrencyRewardData prize && prize.currencyId == currencyId
        );

    /// <returns>-1 for a milestone of another track.</returns>
    public int GetMilestoneIndex(Milestone milestone) => Array.IndexOf(milestoneList, milestone);

    public Milestone GetLastMilestone() => milestoneList[^1];

    public bool TryGetCurrencyId(out string currencyId)
    {
        currencyId = currency.currencyData.id;
        return true;
    }

    public void Cleanup()
    {
        currency.onCurrencyChanged -= HandleCurrencyChanged;
        (isActive, activeMilestone) = (false, null);
        onMilestoneStart = onMilestoneProgress = onMilestoneComplete = null;
    }

    /// <summary>One gain completes one milestone at most. What is left over counts for the next.</summary>
    private void HandleCurrencyChanged(ICurrency changed, double oldValue, double newValue, double difference)
    {
        if (difference <= 0 || !isActive)
            return;

        saveData.Progress(difference);
        if (activeMilestone is not { } milestone)
            return;

        onMilestoneProgress?.Invoke(milestone);
        if (milestone.normalizedProgress < 1)
        {
            RepeatLastCompletion();
            return;
        }

        onMilestoneComplete?.Invoke(milestone);
        actionManager.QueueAction(new VantorEventCompleteMilestoneAction(saveData.activeMilestoneIndex, this, timerService));
    }

    /// <summary>
    /// Reports the last completed milestone once more, for a story scene that has waited for it since before a restart.
    /// </summary>
    private void RepeatLastCompletion()
    {
        if (verifiedPastPlotpoints || saveData.activeMilestoneIndex < 1 || onMilestoneComplete is null)
            return;

        verifiedPastPlotpoints = true;
        onMilestoneComplete(milestoneList[saveData.activeMilestoneIndex - 1]);
    }
}
