using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerCardScreenCardAction : FtueLayeringActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override ILayerable GetLayerable()
    {
        if (Views<SchemeCardView>().FirstOrDefault(view => view.cardId == currencyId) is not { } scheme)
            return FtueUtility.FindCardInCollections(currencyId, services.viewManager)?.ftueLayerables
                ?? throw new KeyNotFoundException(
                    $"FtueLayerCardScreenCardAction Card View Action could not find a CardView or SchemeCardView for currencyId: {currencyId}"
                );

        scheme.EnableFtueUpgradeButton();
        return scheme.ftueLayerables;
    }
}
