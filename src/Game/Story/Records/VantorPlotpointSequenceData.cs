namespace Vantor;

public enum PlotpointSequenceFormat
{
    /// <summary>A story scene.</summary>
    Scene = 0,

    /// <summary>A tutorial scene.</summary>
    FTUE = 1,
}

public interface IPlotpointSequenceData : IStaticData
{
    PlotpointTrigger triggerType { get; }

    /// <summary>The number of a <see cref="PlotpointSequenceFormat"/>, or of a later one.</summary>
    int plotpointFormat { get; }

    /// <summary>The frames in the order in which they are shown.</summary>
    string[] frameDataIds { get; }
}

/// <summary>One story scene: its frames and, by its class, what makes it due.</summary>
[GuidReferenceable(typeof(IPlotpointSequenceData))]
public abstract class VantorPlotpointSequenceData(string id, int plotpointFormat, string[]? frameDataIds)
    : IPlotpointSequenceData,
        IVantorStaticData
{
    public string id { get; set; } = id;

    public string dataName => id;

    public string? assetName => id;

    public bool isContentSpecific => true;

    public abstract PlotpointTrigger triggerType { get; }

    public int plotpointFormat { get; set; } = plotpointFormat;

    public string[] frameDataIds { get; set; } = frameDataIds ?? [];

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The player's record keeps which scenes were viewed.");
}

/// <summary>When the season can end.</summary>
public sealed class AscensionAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public AscensionAvailablePlotpointSequenceData(AscensionAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionAvailable;

    public static AscensionAvailablePlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When the player ends the season.</summary>
public sealed class AscensionStartPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public AscensionStartPlotpointSequenceData(AscensionStartPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionStarted;

    public static AscensionStartPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a scheme can be automated.</summary>
public sealed class AutomationAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    string businessId = ""
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public AutomationAvailablePlotpointSequenceData(AutomationAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AutomationAvailable;

    public string businessId { get; set; } = businessId;

    public static AutomationAvailablePlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When the season starts.</summary>
public sealed class EpisodeStartPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public EpisodeStartPlotpointSequenceData(EpisodeStartPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.EpisodeStart;

    public static EpisodeStartPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a goal is claimed.</summary>
public sealed class GoalClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int slotIndex = 0,
    int goalIndex = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public GoalClaimedPlotpointSequenceData(GoalClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalClaimed;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; } = slotIndex;

    public int goalIndex { get; set; } = goalIndex;

    public static GoalClaimedPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a goal becomes claimable.</summary>
public sealed class GoalReadyToClaimPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int slotIndex = 0,
    int goalIndex = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public GoalReadyToClaimPlotpointSequenceData(GoalReadyToClaimPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalReadyToClaim;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; } = slotIndex;

    public int goalIndex { get; set; } = goalIndex;

    public static GoalReadyToClaimPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When the game asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public ManualTriggerPlotpointSequenceData(ManualTriggerPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.ManualTrigger;

    public static ManualTriggerPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a claim brings the season's completed goals to a number.</summary>
public sealed class NumGoalsClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int numGoals = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public NumGoalsClaimedPlotpointSequenceData(NumGoalsClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumGoalsClaimed;

    public int numGoals { get; set; } = numGoals;

    public static NumGoalsClaimedPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a milestone of the running event is complete, this one or a later.</summary>
public sealed class NumMilestoneClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int numMilestone = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public NumMilestoneClaimedPlotpointSequenceData(NumMilestoneClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumMilestoneClaimed;

    public int numMilestone { get; set; } = numMilestone;

    public static NumMilestoneClaimedPlotpointSequenceData Create() => new(NewId.Text());
}

/// <summary>When a scheme can be bought.</summary>
public sealed class SchemeAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    string businessId = ""
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    public SchemeAvailablePlotpointSequenceData(SchemeAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.SchemeAvailable;

    public string businessId { get; set; } = businessId;

    public static SchemeAvailablePlotpointSequenceData Create() => new(NewId.Text());
}
