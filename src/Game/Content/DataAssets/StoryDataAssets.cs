/*
 * Wraps the story's records as bundle assets: plotpoint sequences, their scenes and controllers,
 * and the frame data. The sequence classes share PlotpointSequenceDataAsset, which types the
 * record as IPlotpointSequenceData and passes on its trigger. Their reset copies the record by
 * reflection, while the frame data's asset calls a constructor directly and supplies the new id
 * itself.
 */
namespace Vantor;

public sealed class AscensionAvailablePlotpointSequenceDataAsset(AscensionAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AscensionAvailablePlotpointSequenceData>(record);

public sealed class AscensionStartPlotpointSequenceDataAsset(AscensionStartPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AscensionStartPlotpointSequenceData>(record);

public sealed class AutomationAvailablePlotpointSequenceDataAsset(AutomationAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<AutomationAvailablePlotpointSequenceData>(record);

public sealed class EpisodeStartPlotpointSequenceDataAsset(EpisodeStartPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<EpisodeStartPlotpointSequenceData>(record);

public sealed class GoalClaimedPlotpointSequenceDataAsset(GoalClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<GoalClaimedPlotpointSequenceData>(record);

public sealed class GoalReadyToClaimPlotpointSequenceDataAsset(GoalReadyToClaimPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<GoalReadyToClaimPlotpointSequenceData>(record);

public sealed class ManualTriggerPlotpointSequenceDataAsset(ManualTriggerPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<ManualTriggerPlotpointSequenceData>(record);

public sealed class NumGoalsClaimedPlotpointSequenceDataAsset(NumGoalsClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<NumGoalsClaimedPlotpointSequenceData>(record);

public sealed class NumMilestoneClaimedPlotpointSequenceDataAsset(NumMilestoneClaimedPlotpointSequenceData record)
    : PlotpointSequenceDataAsset<NumMilestoneClaimedPlotpointSequenceData>(record);

/// <summary>
/// Stands apart from the sequences: data gives the concrete PlotpointSceneData, and there is no
/// triggerType.
/// </summary>
public sealed class PlotpointSceneDataAsset(PlotpointSceneData record)
    : CopiedDataAsset<PlotpointSceneData, PlotpointSceneData>(record);

public sealed class PlotpointSequenceControllerDataAsset(PlotpointSequenceControllerData record)
    : CopiedDataAsset<PlotpointSequenceControllerData, PlotpointSequenceControllerData>(record);

/// <summary>
/// T must offer a public constructor that accepts a T, or the inherited ResetId throws when it
/// looks for one.
/// </summary>
public abstract class PlotpointSequenceDataAsset<T>(T record) : CopiedDataAsset<T, IPlotpointSequenceData>(record)
    where T : IPlotpointSequenceData
{
    /// <summary>
    /// Not stored in the asset but asked of the record at each read, so it stays right when a reset
    /// swaps the record.
    /// </summary>
    public PlotpointTrigger triggerType => data.triggerType;
}

public sealed class SchemeAvailablePlotpointSequenceDataAsset(SchemeAvailablePlotpointSequenceData record)
    : PlotpointSequenceDataAsset<SchemeAvailablePlotpointSequenceData>(record);

public sealed partial class VantorFrameData
{
    /// <summary>
    /// Nested in the record's own class, so it is named VantorFrameData.DataAsset.
    /// </summary>
    public sealed class DataAsset : GenericDataAsset<VantorFrameData, VantorFrameData>
    {
        /// <summary>
        /// The base stores the record before NameText runs on that same object.
        /// </summary>
        public DataAsset(VantorFrameData record)
            : base(record) => record.NameText();

        /// <summary>
        /// Passes the old record along with a fresh id, so the copy gets its id from here.
        /// </summary>
        public override void ResetId() => held = new(held, NewId.Text());
    }
}
