/*
 * Holds the top and bottom text of the rewards notification as authored localizable strings, and
 * converts each to a plain string when it is read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class EventRewardsNotificationViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString collectRewardsTopLabelLoc = null!;

    [Authored]
    private LocalizableString collectRewardsBottomLabelLoc = null!;

    public string localizedCollectRewardsTop => collectRewardsTopLabelLoc;

    public string localizedCollectRewardsBottom => collectRewardsBottomLabelLoc;
}
