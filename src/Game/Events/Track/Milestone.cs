/*
 * Works out how far one stretch of a track is filled. A Milestone stores no progress: it reads the
 * track's running total on each call, subtracts what the earlier stretches ask for and compares
 * the rest with its own amount. MilestoneTrack builds its list through CreateMilestone, passing
 * the sum of the earlier amounts, and checks normalizedProgress after a gain to decide whether the
 * active milestone is complete.
 */
namespace Vantor;

/// <summary>One stretch of a running track.</summary>
public sealed class Milestone
{
    private readonly MilestoneData milestoneData;
    private readonly MilestoneTrack milestoneTrack;
    private readonly double milestoneStartCurrency;

    /// <param name="milestoneStartCurrency">What all earlier milestones ask for together.</param>
    public Milestone(MilestoneData milestoneData, MilestoneTrack milestoneTrack, double milestoneStartCurrency, int displayIndex)
    {
        (this.milestoneData, this.milestoneTrack) = (milestoneData, milestoneTrack);
        (this.milestoneStartCurrency, this.displayIndex) = (milestoneStartCurrency, displayIndex);
        // Zero passes, as the first milestone starts there. An earlier amount left at its default
        // of -1 can pull the sum below zero and end here.
        if (milestoneStartCurrency < 0)
            throw new InvalidMilestoneException(this, "milestoneStartCurrency must be greater than 0");
    }

    /// <summary>Counted from 1.</summary>
    public int displayIndex { get; }

    public int index => displayIndex - 1;

    public string rewardId => milestoneData.rewardId;

    public double currencyRequired => milestoneData.amount;

    public double targetProgression => milestoneData.amount;

    /// <summary>
    /// Not capped at the amount: with a start of 100 and a total of 175 this gives 75, even if the
    /// milestone asks for 50. Below the start it stays 0.
    /// </summary>
    public double currencyProgression => Math.Max(milestoneTrack.totalCurrencyCollected - milestoneStartCurrency, 0);

    public bool isReached => currencyProgression >= milestoneData.amount;

    /// <summary>
    /// Capped, unlike currencyProgression: 75 of 50 gives 1.5, which becomes 1.
    /// </summary>
    public float normalizedProgress => Math.Clamp((float)(currencyProgression / milestoneData.amount), 0, 1);
}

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

    public Milestone CreateMilestone(MilestoneTrack milestoneTrack, double milestoneStartCurrency, int displayIndex) =>
        new(this, milestoneTrack, milestoneStartCurrency, displayIndex);
}

public sealed class InvalidMilestoneException : Exception
{
    public InvalidMilestoneException(string message)
        : base(message) { }

    public InvalidMilestoneException(Milestone milestone, string message)
        : base(message) => this.milestone = milestone;

    public InvalidMilestoneException(string message, Exception innerException)
        : base(message, innerException) { }

    public Milestone? milestone { get; }
}
