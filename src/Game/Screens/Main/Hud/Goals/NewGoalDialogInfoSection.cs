using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A goal at a glance: its kind, its icon and its target.</summary>
public sealed class NewGoalDialogInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label goalLabel = null!;

    [Authored]
    private Sprite goalIcon = null!;

    [Authored]
    private Label goalAmountLabel = null!;

    public void Init(NewGoalDialogData dialogData, IContent content, IGoal goal, ViewDataManager viewDataManager)
    {
        var kind = GoalViewData.Of(goal, viewDataManager);
        goalLabel.Text = kind.GetGoalTypeLabel(viewDataManager, content, goal);
        goalIcon.Picture = kind.GetGoalTypeIcon(viewDataManager, content, goal);
        goalAmountLabel.Text = NumberFormatter.FormatDouble(goal.targetProgression);
        (goalLabel.Colour, goalAmountLabel.Colour) = (dialogData.goalInfoLabelColor, dialogData.goalAmountLabelColor);
    }
}
