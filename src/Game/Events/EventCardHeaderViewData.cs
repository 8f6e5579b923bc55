using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>An event's header for a card screen. It takes the place of the alley's, and adds a line below the title.</summary>
[Authored]
public sealed class EventCardHeaderViewData : CardHeaderViewData, IViewDataOverrider
{
    public bool WillOverrideSelector(IViewData viewData) => viewData is CardHeaderViewData header && header.screenId == screenId;

    [Authored("subtitleLocId")]
    public LocalizableString localizedSubtitleName { get; private set; } = null!;
}
