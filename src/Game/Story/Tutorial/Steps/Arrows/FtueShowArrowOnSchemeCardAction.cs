/*
 * Points the tutorial arrow at a card on a scheme, found by comparing the view's cardId with the
 * authored currency id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnSchemeCardAction : FtueShowArrowActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        Find<SchemeCardView>(
            $"FtueShowArrowOnSchemeCardAction could not find a SchemeCardView for currencyId: {currencyId}",
            view => view.cardId == currencyId
        );
}
