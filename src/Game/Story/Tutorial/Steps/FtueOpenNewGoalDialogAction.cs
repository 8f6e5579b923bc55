/*
 * Opens the new-goal dialog for the goal at sequenceIndex in the current episode, so both must
 * exist when the step runs.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueOpenNewGoalDialogAction : FtueOpenDialogActionBase<NewGoalDialog>
{
    /// <summary>The goal's slot.</summary>
    [Authored]
    private int sequenceIndex;

    protected override void OnDialogOpen(NewGoalDialog dialog)
    {
        dialog.Init(screens.content, screens.currentEpisode!.goals[sequenceIndex]!, services);
        dialog.onClosePress += RemoveDialog;
    }
}
