using Tessaro.Engine;

namespace Vantor;

public sealed class SchemeCardUpgradeButtonSection : GenericDialogSectionBase
{
    [Authored]
    private UpgradePriceButton price = null!;

    public event Action? onPress;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        price.Show(card, services);
        price.button.onClick += HandlePress;
    }

    public void HandlePress() => onPress?.Invoke();
}
