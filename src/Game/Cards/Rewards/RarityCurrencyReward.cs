using Tessaro.Engine;

namespace Vantor;

/// <summary>Pays a random currency of a rarity.</summary>
public class RarityCurrencyReward(RarityCurrencyRewardData data, ICurrencyManager currencyManager) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim()
    {
        var candidates = currencyManager
            .GetAllCurrencies()
            .Where(currency => currency.currencyData.rarityId == data.rarityId)
            .ToArray();
        if (candidates.Length == 0)
            throw new ArgumentException("No currency of such rarity exists.");

        var random = Stage.CurrentOrNone?.Get<Random>() ?? new Random(); // the server has no stage
        var picked = candidates[random.Next(candidates.Length)].currencyData.id;
        var min = (int)Math.Round(data.min);
        currencyManager.AddCurrencyAmount(picked, random.Next(min, Math.Max(min, (int)Math.Round(data.max))));
    }
}
