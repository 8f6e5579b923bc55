/*
 * Cuts the hole over the event milestone bar, which GetTargetView looks up by type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueRevealEventMilestoneBar : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<VantorEventMilestoneBarView>("FtueRevealEventMilestoneBar could not find a VantorEventMilestoneBarView");
}
