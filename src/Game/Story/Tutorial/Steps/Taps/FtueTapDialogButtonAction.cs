/*
 * Tutorial step that aims at a dialog button.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapDialogButtonAction : FtueTapButtonActionBase
{
    /// <summary>
    /// Prefers the dialog that contains targetElementName, since several may be open.
    /// </summary>
    protected override IView GetTargetView() =>
        Views<IDialog>().FirstOrDefault(dialog => dialog.gameObject.Transform.RecursiveFind(targetElementName) is not null)
        ?? Find<IDialog>("FtueTapDialogButtonAction could not find any IDialogs.");
}
