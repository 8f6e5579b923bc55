using Tessaro.Engine;

namespace Vantor;

public sealed class CrystalRarityBonusContainer : Component
{
    [Authored]
    private Label bonusAmountLabel = null!;

    [Authored]
    public string rarityId { get; private set; } = null!;

    public void SetAmount(double amount) => bonusAmountLabel.Text = CrystalValue.Format(amount);
}
