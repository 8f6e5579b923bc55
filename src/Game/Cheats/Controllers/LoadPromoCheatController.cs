using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public sealed class LoadPromoCheatController : CheatController
{
    [Authored]
    private Dropdown promoDropdown = null!;

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        promoDropdown.Options =
        [
            .. services.offerManager.offers.Select(offer =>
                $"{offer.offerData.id}: {new LocalizableString($"{offer.offerData.id}.name")}"
            ),
        ];
    }

    public override void DoCheat()
    {
        if (services.offerManager.offers.ElementAtOrDefault(promoDropdown.Value) is not { } offer)
            return;

        services.offerManager.EnableOfferCheat(offer);
        cheatScreen.Close();
    }
}
