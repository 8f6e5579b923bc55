/*
 * Tutorial step that looks up the DumpsterFirePromptDialog and hands it to the base class as tap
 * target.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapAscendConfirmButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() =>
        Find<DumpsterFirePromptDialog>("FtueTapAscendConfirmButtonActioncould not find a DumpsterFirePromptDialog");
}
