using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class EnterEventNotificationViewData : ViewDataTemplate
{
    /// <summary>Takes the number of the season to reach.</summary>
    public LocalizableString reachEpisodeLabelLoc = null!;

    [Authored]
    private LocalizableString comingSoonLabelLoc = null!;

    [Authored]
    private LocalizableString eventLabelLoc = null!;

    public string localizedComingSoon => comingSoonLabelLoc;

    public string localizedEvent => eventLabelLoc;
}
