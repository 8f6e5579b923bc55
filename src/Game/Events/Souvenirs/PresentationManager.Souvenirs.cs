/*
 * Queues the unlock presentation of one souvenir prop, adding the manager's own Services to the
 * caller's arguments.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed partial class PresentationManager
{
    public void InitEventRewardUnlockPresentation(EventRewardPropView view, Transform anchor, CustomScroller? scroller) =>
        QueuePresentation(new EventRewardUnlockPresentation(view, anchor, scroller, Services));
}
