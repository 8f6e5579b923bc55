using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class GoalBarViewData : ViewDataTemplate
{
    [Authored]
    private LocalizableString ftueNewGoalLocId = null!;

    [Authored]
    private LocalizableString ftueGoalCompleteLocId = null!;

    public string localizedFtueNewGoal => ftueNewGoalLocId;

    public string localizedFtueGoalComplete => ftueGoalCompleteLocId;
}
