/*
 * Cuts the hole over the currency product details dialog, so that dialog must be open to be found.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueRevealOnDialogCurrencyProductTarget : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyProductDetailsDialog>(
            "FtueRevealOnDialogCurrencyProductTargetcould not find a CurrencyProductDetailsDialog."
        );
}
