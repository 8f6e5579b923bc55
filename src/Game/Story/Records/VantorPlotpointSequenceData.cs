namespace Vantor;

/// <summary>One story scene: its frames and, by its class, what makes it due.</summary>
[GuidReferenceable(typeof(IPlotpointSequenceData))]
public abstract class VantorPlotpointSequenceData : IPlotpointSequenceData, IVantorStaticData
{
    protected VantorPlotpointSequenceData() { }

    /// <summary>An empty scene with the id of the other.</summary>
    protected VantorPlotpointSequenceData(VantorPlotpointSequenceData other)
    {
        id = other.id;
    }

    public string id { get; set; } = "";

    public string dataName => id;

    public string? assetName => id;

    public bool isContentSpecific => true;

    public abstract PlotpointTrigger triggerType { get; }

    public int plotpointFormat { get; set; }

    public string[] frameDataIds { get; set; } = [];

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The player's record keeps which scenes were viewed.");
}
