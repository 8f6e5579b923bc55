using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventMilestoneBarViewData : ViewDataTemplate
{
    /// <summary>Takes the progress and the target.</summary>
    public LocalizableString milestoneProgressLoc = null!;
    public LocalizableString milestoneAllCompleteLoc = null!;
    public LocalizableString milestoneNameLoc = null!;
    public LocalizableString bonusNameLoc = null!;
    public LocalizableString eventEndsInLoc = null!;
    public LocalizableString eventOverLoc = null!;
}
