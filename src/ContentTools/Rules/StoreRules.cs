using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.ContentTools;

internal static class StoreRules
{
    public static IEnumerable<ContentFault> Crates(ContentWorld world)
    {
        foreach (var crate in world.All<IGachaData>().OfType<GachaRewardData>())
        {
            if (crate.gachaSlots.Length == 0 || crate.gachaSlots.Any(slot => slot.gachaItems.All(item => item.weight == 0)))
                yield return world.Fault(crate, "every slot needs items, and one of them a weight");
            var rewards = crate.gachaSlots.SelectMany(slot => slot.gachaItems).Select(item => item.rewardId);
            if (rewards.Any(id => world.Has<GachaRewardData>(id) || world.Has<BundleRewardData>(id)))
                yield return world.Fault(crate, "a crate can't hold a crate or a bundle");
        }
    }

    public static IEnumerable<ContentFault> Videos(ContentWorld world) =>
        from video in world.All<VideoAdMultiplierData>()
        from problem in CardRules.Problems(video.modifier)
        select world.Fault(video, problem);

    public static IEnumerable<ContentFault> Amounts(ContentWorld world) =>
        from reward in world.All<IRangeRewardData>()
        where reward is not CurrencyRewardData { currencyId: var id } || world.Has<VantorCurrencyData>(id)
        where reward.min % 1 != 0 || reward.max % 1 != 0
        select world.Fault(reward, "there are no halves of cards");

    public static IEnumerable<ContentFault> Ranges(ContentWorld world) =>
        from record in world.All<IStaticData>()
        let range = RangeOf(record)
        where range.Least > range.Most
        select world.Fault(record, $"{range.Names} are not in order");

    public static IEnumerable<ContentFault> Bundles(ContentWorld world) =>
        from bundle in world.All<BundleRewardData>()
        from item in bundle.rewards
        where
            !world.Has<ICurrencyData>(item.rewardId)
            || world.Get<ICurrencyData>(item.rewardId) is VantorCurrencyData { isActive: false }
        select world.Fault(bundle, $"{item.rewardId} does not exist or isn't active");

    public static IEnumerable<ContentFault> Offers(ContentWorld world)
    {
        foreach (var offer in world.All<BaseOfferData>())
        {
            if (offer.conditionIds.Length == 0)
                yield return world.Fault(offer, "an offer needs a condition");
            if (!world.Has<BundleRewardData>(offer.rewardId))
                yield return world.Fault(offer, "an offer pays a bundle, a row of BundleReward.csv");
            if (!Colour.TryParse(offer.backgroundColor, out _))
                yield return world.Fault(offer, "the colour is written #RRGGBB");
            if (offer.endTime <= 0 && offer.duration <= 0 || offer.purchaseLimit == 0)
                yield return world.Fault(offer, "the offer can never be bought");
            if (ProblemOfItems(world, offer) is { } problem)
                yield return world.Fault(offer, problem);
        }
    }

    public static IEnumerable<ContentFault> Products(ContentWorld world)
    {
        foreach (var product in world.All<IProductData>())
        {
            if (
                product is { isActive: true, isPremium: true }
                && product.GetPlatformProductId(ApplicationUtilities.platform) is not { productId.Length: > 0 }
            )
                yield return world.Fault(product, "needs a number of the Android store, the only one that this game has");
            if (product.productType == ProductType.Free && !world.Has<TimerGachaRewardData>(product.rewardId))
                yield return world.Fault(product, "productType: only a crate of TimerGachaRewardData.csv can be Free");
            if (product is IncrementingProductData { costs: [] })
                yield return world.Fault(product, "needs a price");
        }
    }

    private static (double Least, double Most, string Names) RangeOf(IStaticData record) =>
        record switch
        {
            IRangeRewardData reward => (reward.min, reward.max, "min and max"),
            BaseOfferData { endTime: > 0 } offer => (offer.startTime, offer.endTime, "startTime and endTime"),
            _ => default,
        };

    /// <summary>What the offer's tile has no room or no picture for.</summary>
    private static string? ProblemOfItems(ContentWorld world, BaseOfferData offer)
    {
        var items = world.Get<IRewardData>(offer.rewardId) is BundleRewardData bundle
            ? bundle
                .rewards.Where(item => world.Has<ICurrencyData>(item.rewardId))
                .Select(item => world.Get<ICurrencyData>(item.rewardId))
                .ToList()
            : [];
        var cards = items.OfType<VantorCurrencyData>().ToList();
        if (
            offer.offerType == OfferType.CharacterOffer
            && items.FirstOrDefault() is not VantorCurrencyData { currencyType: not VantorCurrencyType.Scheme }
        )
            return "a character offer begins with a gang or support card";

        var isMixed = cards.Count > 0 && cards.Count < items.Count;
        return offer.offerType == OfferType.BundleOffer && isMixed && (cards.Count > 3 || items.Count - cards.Count > 3)
            ? "a mixed bundle holds at most three cards and three currencies"
            : null;
    }
}
