using Tessaro.Engine;

namespace Vantor;

/// <summary>The crystal bonus of some rarities.</summary>
public sealed class CrystalPowerInfoPanel : Component
{
    [Authored]
    private CrystalRarityBonusContainer[] bonusContainers = [];

    public void SetBonusesAmount(int crystalPowerLevel, VantorEconomy economy)
    {
        foreach (var container in bonusContainers)
            container.SetAmount(CrystalValue.GetBonus(economy, container.rarityId, crystalPowerLevel));
    }
}
