/*
 * Cuts the hole over the currency bar, looked up by its view type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueRevealOnCurrencyBarTarget : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyBarView>("FtueRevealOnCurrencyBarTarget could not find a CurrencyBarView");
}
