using Tessaro.Engine;

namespace Vantor.Tests;

[Authored]
internal sealed class TestTooltipData : ViewDataTemplate, ITooltipViewData;

internal sealed class TestTooltip : PopupView, ITooltip
{
    protected override void OnCreated() => layerables = new LayerableGroup(_layerableElements);
}
