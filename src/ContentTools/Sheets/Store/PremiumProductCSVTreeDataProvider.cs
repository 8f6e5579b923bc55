using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class PremiumProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<PremiumProductData>(
        ListOf<PlatformProductId, PlatformProductIdCSVTreeDataProvider>("platformProductIds"),
        Key("Product"),
        Text("dataName"),
        Bool("isActive"),
        Id("rewardId", "Reward"),
        EnumOf<ProductType>("productType"),
        Bool("isFeatured", false)
    );
