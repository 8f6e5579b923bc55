/*
 * Points the tutorial arrow at the DumpsterFirePromptDialog, so that dialog should be open first.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnAscendConfirmButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<DumpsterFirePromptDialog>("FtueShowArrowOn Ascend Confirm Action could not find a DumpsterFirePromptDialog");
}
