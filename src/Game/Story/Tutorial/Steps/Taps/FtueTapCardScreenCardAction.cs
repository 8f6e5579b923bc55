/*
 * Tutorial step that targets the card view for an authored currency id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapCardScreenCardAction : FtueTapButtonActionBase
{
    [Authored]
    private string currencyId = null!;

    /// <summary>
    /// A null search result becomes an exception naming this step.
    /// </summary>
    protected override IView GetTargetView() =>
        FtueUtility.FindCardInCollections(currencyId, services.viewManager)
        ?? throw new KeyNotFoundException("FtueTapCardScreenCardAction could not find a Card view");
}
