namespace Vantor;

/// <summary>A background of story frames.</summary>
public sealed class PlotpointSceneData : IStaticData
{
    public string id { get; set; } = "";

    public PlotpointSequenceFormat format { get; set; }

    public bool isActive { get; set; } = true;

    public bool isContentSpecific => true;

    public ISavedData CreateSavedData() => throw new NotImplementedException("A background has no state.");
}
