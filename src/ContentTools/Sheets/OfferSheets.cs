using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class AccountAgeConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<AccountAgeConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );

public sealed class EpisodeCompleteConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<EpisodeCompleteConditionData>(
        Text("dataName"),
        Id("episodeId", "Episode"),
        Bool("shouldComplete"),
        Key("OfferConditionData")
    );

public sealed class NonPremiumOfferCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NonPremiumOfferData>([Id("currencyId", "Currency"), Double("cost"), .. OfferColumns.Shared]);

public sealed class NumGoalsCompleteConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NumGoalsCompleteConditionData>(
        Text("dataName"),
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );

public sealed class PremiumOfferCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<PremiumOfferData>([
        ListOf<PlatformProductId, PlatformProductIdCSVTreeDataProvider>("platformProductIds"),
        .. OfferColumns.Shared,
    ]);

public sealed class TimeSinceLastLogInConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastLogInConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );

public sealed class TimeSinceLastPurchaseConditionCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<TimeSinceLastPurchaseConditionData>(
        EnumOf<ComparisonType>("comparisonType"),
        DoubleStoredAsInt("comparisonValue"),
        Key("OfferConditionData")
    );

/// <summary>What every offer has, whatever it costs.</summary>
internal static class OfferColumns
{
    public static Column[] Shared =>
        [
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
            .. ProductColumns.Shared,
        ];
}
