using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The yard of souvenirs stands above the alley's first scheme.</summary>
public sealed partial class SchemeStackView
{
    private EventRewardView? eventRewardView;

    /// <summary>In a low window the yard would hide the schemes, so the first one is brought into sight.</summary>
    public void ScrollToFirstSchemeIfNeeded()
    {
        if (eventRewardView is not null && Object.IsActive)
            Run(ScrollToFirstScheme());
    }

    private IEnumerator ScrollToFirstScheme()
    {
        yield return null; // the list has its size by then
        if (eventRewardView is not null && schemes.Count > 0 && !scroller.isScrolling && ReachesTooLow(schemes[0].Transform))
            scroller.AutoScrollTo(
                schemes[0].Transform,
                new(AutoScrollAlignment.TargetAlongMinimum, false, false),
                ignoreDuration: true
            );
    }

    /// <summary>Whether a part of it lies below the window. Otherwise the list stays where the player has left it.</summary>
    private bool ReachesTooLow(Transform scheme)
    {
        var lowerEdge = new Vector3(scheme.Rect.Centre.X, scheme.Rect.Bottom, 0);
        return scroller.GetContentPointRelativePosition(lowerEdge, scheme) is RelativePosition.Bottom;
    }

    private void AddSouvenirs()
    {
        if (eventRewardView is not null || services.screenController.content is not { allowEventRewardArea: true } content)
            return;

        var data = services.viewDataManager.Get<EventRewardViewData>();
        eventRewardView = lifetime.AddView<EventRewardView>(services.viewManager, data, layoutGroup.Transform);
        eventRewardView.Init(data, scroller, content.allowEventRewardRewards, services);
    }
}
