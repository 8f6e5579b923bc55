namespace Vantor;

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
