/*
 * Tutorial step that looks up the FtueNewCardsDialog and hands it over as tap target.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapContinueButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() =>
        Find<FtueNewCardsDialog>("FtueTapContinueButtonActioncould not find a FtueNewCardsDialog");
}
