using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored, ListedViewData]
public class CardHeaderViewData : ViewDataTemplate
{
    [Authored]
    public ScreenId screenId { get; private set; }

    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString cardsFoundLabelLocId { get; private set; } = null!;
}
