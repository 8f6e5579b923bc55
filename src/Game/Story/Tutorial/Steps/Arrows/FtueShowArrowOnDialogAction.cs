/*
 * Points the tutorial arrow at a dialog, whatever its concrete type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnDialogAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() => Find<IDialog>("FtueShowArrowOnDialogAction could not find any IDialogs.");
}
