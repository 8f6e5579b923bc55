using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class IncrementingProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<IncrementingProductData>([
        Id("currencyId", "Currency"),
        Doubles("costs"),
        Long("secondsPerReset"),
        .. ProductColumns.Shared,
        Bool("isFeatured", false),
    ]);

public sealed class NonPremiumProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NonPremiumProductData>([
        Id("currencyId", "Currency"),
        Double("cost"),
        .. ProductColumns.Shared,
        Bool("isFeatured", false),
    ]);

public sealed class PlatformProductIdCSVTreeDataProvider()
    : CSVTreeDataProvider<PlatformProductId>(EnumOf<StorePlatform>("platform"), Text("productId"));

public sealed class PremiumProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<PremiumProductData>([
        ListOf<PlatformProductId, PlatformProductIdCSVTreeDataProvider>("platformProductIds"),
        .. ProductColumns.Shared,
        Bool("isFeatured", false),
    ]);

public sealed class SocialRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<SocialRewardData>(
        Key("SocialReward"),
        Text("dataName"),
        Id("rewardId", "Reward"),
        Text("labelLocId"),
        Text("url"),
        Text("image")
    );

public sealed class StoreCategoryCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<StoreCategoryData>(
        Key("StoreCategory"),
        Text("dataName"),
        Text("assetName"),
        Bool("isActive"),
        Int("priority"),
        Ids("productIds", "Product"),
        Bool("requiresAutomation")
    );

public sealed class VideoAdForCurrencyCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VideoAdForCurrencyData>(
        Key("VideoAdForCurrency"),
        Text("dataName"),
        Id("rewardId", "Reward"),
        Long("minDuration"),
        Long("maxDuration")
    );

public sealed class VideoAdMultiplierCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<VideoAdMultiplierData>(
        Key("VideoAdMultiplier"),
        Text("dataName"),
        Long("duration"),
        Long("maxDuration"),
        Modifiers("modifierDatas", "Currency")
    );

/// <summary>The columns of everything that is sold.</summary>
internal static class ProductColumns
{
    public static Column[] Shared =>
        [Key("Product"), Text("dataName"), Bool("isActive"), Id("rewardId", "Reward"), EnumOf<ProductType>("productType")];
}
