using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class NonPremiumProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<NonPremiumProductData>(
        Id("currencyId", "Currency"),
        Double("cost"),
        Key("Product"),
        Text("dataName"),
        Bool("isActive"),
        Id("rewardId", "Reward"),
        EnumOf<ProductType>("productType"),
        Bool("isFeatured", false)
    );
