/*
 * Tutorial step that targets a card inside a scheme, matching the view's cardId against the
 * authored currency id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapSchemeCardButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        Find<SchemeCardView>(
            $"FtueTapSchemeCardButtonAction could not find a SchemeCardView for currencyId: {currencyId}",
            view => view.cardId == currencyId
        );
}
