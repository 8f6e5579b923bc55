using Tessaro.Engine;

namespace Vantor;

public sealed class SchemeCardUpgradeButtonSection : GenericDialogButtonBase
{
    [Authored]
    private UpgradePriceButton price = null!;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        price.Show(card, services);
        price.button.onClick += HandlePress;
    }
}
