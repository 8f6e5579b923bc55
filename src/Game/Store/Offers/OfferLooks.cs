using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What an offer's bubble, tile and dialog have in common.</summary>
public static class OfferLooks
{
    /// <summary>The content check sees to it that every offer pays a bundle.</summary>
    public static BundleRewardItem[] Items(this BaseOffer offer, ScreenServices services) =>
        ((BundleRewardData)services.rewardManager.GetReward(offer.offerData.rewardId).rewardData).rewards;

    /// <summary>A colour that can't be read leaves the sprites as they are.</summary>
    public static void Tint(this BaseOffer offer, params ReadOnlySpan<Sprite> sprites)
    {
        if (!Colour.TryParse(offer.offerData.backgroundColor, out var colour))
            return;

        foreach (var sprite in sprites)
            sprite.Colour = colour;
    }

    public static void CountDown(this BaseOffer offer, Label label, Lifetime lifetime, bool toMinExpression) =>
        lifetime.Every(0.25f, () => label.Text = TimeFormatter.TimeFormat(offer.timeLeft, toMinExpression));
}
