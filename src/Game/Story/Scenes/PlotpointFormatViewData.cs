using Tessaro.Engine;

namespace Vantor;

/// <summary>The stage of one <see cref="PlotpointSequenceFormat"/>.</summary>
[Authored, ListedViewData]
public sealed class PlotpointFormatViewData : ViewDataTemplate
{
    [Authored]
    public int formatIndex { get; private set; }
}
