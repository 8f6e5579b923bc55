using Tessaro.Engine;

namespace Vantor;

/// <summary>Inside an event, some things stand elsewhere on the screens.</summary>
public sealed partial class ScreenController
{
    private void ShowEventSeason()
    {
        if (!content.vantorContentData.isEvent)
            return;

        foreach (var changes in Stage.Get<Screen>().Canvas.GetBelow<EventTransform>(includeInactive: true).ToArray())
            changes.ApplyAllTransforms();
    }
}
