/*
 * Tutorial step that waits until the active dialog count is zero.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueWaitForAllDialogsClosedAction : FtueWaitActionBase
{
    protected override bool IsOver() => services.dialogManager.activeDialogCount == 0;
}
