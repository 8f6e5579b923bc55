/*
 * Holds the ordered ids of a season's scenes and creates the controller that works on them.
 */
namespace Vantor;

/// <summary>The story scenes of one season, in order.</summary>
[GuidReferenceable(typeof(PlotpointSequenceControllerData))]
public sealed class PlotpointSequenceControllerData : IVantorStaticData
{
    public PlotpointSequenceControllerData() { }

    public PlotpointSequenceControllerData(string id, string[] sequenceIds)
    {
        this.id = id;
        this.sequenceIds = sequenceIds;
    }

    /// <summary>
    /// Both objects share one sequenceIds array, so a change to an element shows in both. isActive
    /// isn't passed on and starts as true.
    /// </summary>
    public PlotpointSequenceControllerData(PlotpointSequenceControllerData other)
        : this(other.id, other.sequenceIds) { }

    public string id { get; set; } = "";

    public string dataName => id;

    public string? assetName => id;

    public bool isContentSpecific => true;

    public bool isActive { get; set; } = true;

    public string[] sequenceIds { get; set; } = [];

    /// <summary>
    /// Throws on every call, so code that creates saved data for static data in general must leave
    /// this type out.
    /// </summary>
    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The player's record keeps which scenes were viewed.");

    public PlotpointSequenceController CreateController() => new(this);

    public static PlotpointSequenceControllerData Create() => new() { id = NewId.Text() };
}
