namespace Vantor.Tests;

internal sealed class TestTooltip : PopupView, ITooltip
{
    protected override void OnCreated() => layerables = new LayerableGroup(_layerableElements);
}
