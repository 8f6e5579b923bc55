namespace Vantor;

/// <summary>A timed event: a track of milestones over one currency.</summary>
public sealed class VantorEventData : IVantorStaticData, IVantorEventData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => dataName;

    public string name { get; set; } = "";

    /// <summary>Gains of this currency move the player along the track.</summary>
    public string milestoneCurrencyId { get; set; } = "";

    public MilestoneData[] milestoneDatas { get; set; } = [];

    public string requiredEpisodeId { get; set; } = "";

    /// <summary>How many of the first milestones are main ones. The others are a bonus.</summary>
    public int mainMilestoneAmount { get; set; }

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() => new VantorEventSavedData();
}
