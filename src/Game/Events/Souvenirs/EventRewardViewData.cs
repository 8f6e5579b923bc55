/*
 * Carries the authored content of the souvenir yard: two texts to be localised and the list of
 * prop data, which SchemeStackView fetches by type and hands to EventRewardView.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class EventRewardViewData : ViewDataTemplate
{
    [Authored("prop")]
    private List<EventRewardPropViewData> eventRewardPropsViewData = [];

    [Authored]
    private LocalizableString titleLocId = null!;

    [Authored]
    private LocalizableString unlockLocId = null!;

    public string localizedTitle => titleLocId;

    public string localizedUnlock => unlockLocId;

    public IReadOnlyList<EventRewardPropViewData> eventRewardsPropsViewData() => eventRewardPropsViewData;
}
