using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class NonPremiumOfferCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NonPremiumOfferData>(
        Id("currencyId", "Currency"),
        Double("cost"),
        Text("nameLocId"),
        Text("descLocId"),
        EnumsOf<OfferTrigger>("triggers"),
        Ids("conditionIds", "OfferConditionData"),
        EnumsOf<OfferDisplay>("displays"),
        Long("duration"),
        Int("maxActivations"),
        Text("discountBadgeLineALocId"),
        Text("discountBadgeLineBLocId"),
        Bool("showTimer"),
        Text("backgroundColor"),
        Int("sizeContainer"),
        Int("purchaseLimit"),
        EnumOf<OfferType>("offerType"),
        Long("startTime"),
        Long("endTime"),
        Key("Product"),
        Text("dataName"),
        Bool("isActive"),
        Id("rewardId", "Reward"),
        EnumOf<ProductType>("productType")
    );
