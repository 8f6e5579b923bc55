using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.ContentTools;

internal static class StoreRules
{
    private const int SumOfWeights = 100;

    public static IEnumerable<ContentFault> Crates(ContentWorld world)
    {
        foreach (var crate in world.All<IGachaData>().OfType<GachaRewardData>())
        {
            if (crate.gachaSlots.Length == 0 || crate.gachaSlots.Any(slot => slot.gachaItems.All(item => item.weight == 0)))
                yield return world.Fault(crate, "every slot needs items, and one of them a weight");
            var rewards = crate.gachaSlots.SelectMany(slot => slot.gachaItems).Select(item => item.rewardId);
            if (rewards.Any(id => world.Has<IGachaData>(id) || world.Has<BundleRewardData>(id)))
                yield return world.Fault(crate, "a crate can't hold a crate or a bundle");
        }
    }

    /// <summary>The odds that players see sum the weights of all slots with cards, so each of these slots must count alike.</summary>
    public static IEnumerable<ContentFault> Odds(ContentWorld world) =>
        from crate in world.All<IGachaData>().OfType<GachaRewardData>()
        from slot in crate.gachaSlots.Index()
        where slot.Item.gachaItems.Any(item => PaysCards(world, world.Get<IRewardData>(item.rewardId)))
        let sum = slot.Item.gachaItems.Sum(item => item.weight)
        where sum != SumOfWeights
        select world.Fault(
            crate,
            $"gachaSlots/{slot.Index}: the weights add up to {sum}. Those of a slot with cards must add up to {SumOfWeights}"
        );

    public static IEnumerable<ContentFault> Videos(ContentWorld world)
    {
        foreach (var video in world.All<VideoAdMultiplierData>())
        {
            foreach (var problem in CardRules.Problems(video.modifier))
                yield return world.Fault(video, problem);
            if (video.duration % TimeSpan.SecondsPerHour != 0)
                yield return world.Fault(
                    video,
                    $"duration: must be whole hours, such as {TimeSpan.SecondsPerHour}, because its button names no minutes"
                );
        }
    }

    public static IEnumerable<ContentFault> Amounts(ContentWorld world) =>
        from reward in world.All<IRangeRewardData>()
        where PaysCards(world, reward) && (reward.min % 1 != 0 || reward.max % 1 != 0)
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

    public static IEnumerable<ContentFault> OfferSections(ContentWorld world) =>
        from content in world.All<VantorContentData>()
        where content.offerIds.Length > 0
        where
            !content
                .storeCategoryIds.Select(world.Get<StoreCategoryData>)
                .Any(section => section is { isActive: true, assetName: StoreCategoryData.OffersAssetName })
        select world.Fault(content, "storeCategoryIds: needs a section for its offers, such as 1");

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

    private static bool PaysCards(ContentWorld world, IRewardData reward) =>
        reward is RarityCurrencyRewardData
        || reward is CurrencyRewardData { currencyId: var id } && world.Has<VantorCurrencyData>(id);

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
