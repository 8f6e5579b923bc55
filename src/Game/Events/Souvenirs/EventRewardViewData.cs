using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class EventRewardViewData : ViewDataTemplate
{
    [Authored("prop")]
    public List<EventRewardPropViewData> eventRewardPropsViewData = [];
    public LocalizableString titleLocId = null!;
    public LocalizableString unlockLocId = null!;
}
