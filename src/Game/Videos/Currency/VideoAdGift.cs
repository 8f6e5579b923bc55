using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the bubble's video pays, as the player is told.</summary>
public sealed record VideoAdGift(string CurrencyId, double Amount, string Name, Picture? Icon)
{
    /// <exception cref="InvalidDataException">The reward pays no currency.</exception>
    public static VideoAdGift Of(string rewardId, ScreenServices services)
    {
        if (
            services.rewardManager.GetReward(rewardId).rewardData
            is not CurrencyRewardData { currencyId: var id and not "" } reward
        )
            throw new InvalidDataException($"Currency: {rewardId} not found.");

        var views = services.viewDataManager;
        return services.currencyManager.IsVantorCurrency(id)
            ? new(id, reward.min, views.OfCard(id).localizedName, views.OfCard(id).spriteSmallNoCircle)
            : new(id, reward.min, views.OfCurrency(id).localizedName, views.OfCurrency(id).goalClaimIconSprite);
    }

    public string Quantity => Amount.ToString(CultureInfo.InvariantCulture);
}
