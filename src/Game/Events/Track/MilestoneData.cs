/*
 * Holds the authored values of one milestone and turns them into a Milestone bound to a track.
 */
namespace Vantor;

[DataProviderGenerator]
public sealed class MilestoneData
{
    /// <summary>What this milestone alone asks for.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double amount { get; set; } = -1;

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string rewardId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool newTag { get; set; }

    public static MilestoneData Create() => new();

    /// <summary>
    /// The Milestone keeps this instance and reads amount and rewardId from it on each call, so
    /// later changes here show through.
    /// </summary>
    public Milestone CreateMilestone(MilestoneTrack milestoneTrack, double milestoneStartCurrency, int displayIndex) =>
        new(this, milestoneTrack, milestoneStartCurrency, displayIndex);
}
