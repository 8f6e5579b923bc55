/*
 * Points the tutorial arrow at a card in the collections, found by currency id, and throws if
 * there is none.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnCardScreenCardAction : FtueShowArrowActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        FtueUtility.FindCardInCollections(currencyId, services.viewManager)
        ?? throw new KeyNotFoundException("FtueShowArrowOnCardScreenCardAction could not find a Card view");
}
