/*
 * Points the tutorial arrow at the currency bar, which it finds by view type.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnCurrencyBarAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyBarView>("FtueShowArrowOnCurrencyBarAction could not find a CurrencyBarView");
}
