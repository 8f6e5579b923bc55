namespace Vantor;

/// <summary>Inside an event the milestone bar takes the season bar's place.</summary>
public sealed partial class SchemeScreenView
{
    /// <summary>Null in the alley.</summary>
    public VantorEventMilestoneBarView? vantorEventMilestoneBar { get; private set; }

    private void AddMilestoneBar(VantorContent content)
    {
        if (content.vantorEvent is null)
            return;

        var bar = vantorEventMilestoneBar = lifetime.AddView<VantorEventMilestoneBarView>(services, Transform);
        bar.Init(schemeStack!, services);
        bar.LoadEvent(content);
        bar.lifetime.Layer(services.layerManager, bar, hudElementsLayer, hudTextLayer);
        bar.Activate();
    }
}
