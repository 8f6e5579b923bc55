/*
 * Disables a button in the open dialog: FindDialog gives the view, and RunOnElement requires a
 * button on the target element.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueDisableDialogButtonAction : FtueTargetedActionBase
{
    protected override IView GetTargetView() => FindDialog();

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        targetElement.RequireButton(nameof(FtueDisableDialogButtonAction)).Disable();
        yield break;
    }
}
