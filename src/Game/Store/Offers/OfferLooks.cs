using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What an offer's bubble, tile and dialog have in common.</summary>
public static class OfferLooks
{
    private const double LeastShortenedAmount = 10000;

    /// <summary>Every offer pays a bundle. The content check makes sure of that.</summary>
    public static BundleRewardData Bundle(this BaseOffer offer, ScreenServices services) =>
        (BundleRewardData)services.dataManager.GetData<IRewardData>(offer.offerData.rewardId);

    public static (BundleRewardItem[] Cards, BundleRewardItem[] Currencies) SplitItems(
        this BaseOffer offer,
        ScreenServices services
    )
    {
        var byIsCard = offer.Bundle(services).rewards.ToLookup(item => services.currencyManager.IsVantorCurrency(item.rewardId));
        return ([.. byIsCard[true]], [.. byIsCard[false]]);
    }

    /// <summary>"x5" for cards, "5" for a currency.</summary>
    public static string AmountText(this BundleRewardItem item, ScreenServices services) =>
        item.amount < LeastShortenedAmount && services.currencyManager.IsVantorCurrency(item.rewardId)
            ? $"x{AmountText(item.amount)}"
            : AmountText(item.amount);

    private static string AmountText(double amount) =>
        amount < LeastShortenedAmount ? FormattableString.Invariant($"{amount}") : NumberFormatter.FormatDouble(amount, 2, 2);

    /// <summary>A colour that can't be read leaves the sprites as they are.</summary>
    public static void Tint(this BaseOffer offer, params ReadOnlySpan<Sprite> sprites)
    {
        if (!Colour.TryParse(offer.offerData.backgroundColor, out var colour))
            return;

        foreach (var sprite in sprites)
            sprite.Colour = colour;
    }

    public static Picture? Picture(this BaseOffer offer, ScreenServices services) =>
        services.viewDataManager.OfProduct(offer.offerData.id)?.productIcon;

    /// <summary>The dialog removes itself. An offer that it sells out ends on the next frame, when the purchase has been counted.</summary>
    public static OffersProductDetailsDialog ShowDialog(this BaseOffer offer, ScreenServices services, Lifetime owner)
    {
        var dialog = services.OpenWindow<OffersProductDetailsDialog>(made => made.Init(offer, services), owner);
        dialog.OnRewardReceived += () => services.offerManager.season.After(0, CountPurchase);
        return dialog;

        void CountPurchase()
        {
            if (!offer.offerData.isPremium)
                offer.Purchase();
            services.offerManager.CheckEnabledOffers();
        }
    }
}
