/*
 * Points the tutorial arrow at the event's milestone bar, which it finds by view type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnEventMilestoneBarAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<VantorEventMilestoneBarView>("FtueShowArrowOnEventMilestoneBarAction could not find a VantorEventMilestoneBarView");
}
