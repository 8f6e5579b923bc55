using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class CardUnlockCardInfoSectionForPopupData : ViewDataTemplate
{
    public Picture cashPowerSprite = null!;
    public Picture timePowerSprite = null!;
    public Picture beerPowerSprite = null!;
    public Picture trashPowerSprite = null!;
    public Picture crystalPowerSprite = null!;

    public Picture GetPowerSprite(string category) =>
        category switch
        {
            Economy.CATEGORY_BUSINESS_SPEED => timePowerSprite,
            VantorEconomy.CATEGORY_BEER_POWER => beerPowerSprite,
            Economy.CATEGORY_ASCENSION_POWER => trashPowerSprite,
            VantorEconomy.CATEGORY_CRYSTAL_POWER => crystalPowerSprite,
            _ => cashPowerSprite,
        };
}
