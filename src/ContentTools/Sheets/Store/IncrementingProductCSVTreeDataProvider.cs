using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class IncrementingProductCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<IncrementingProductData>(
        Id("currencyId", "Currency"),
        Doubles("costs"),
        Long("secondsPerReset"),
        Key("Product"),
        Text("dataName"),
        Bool("isActive"),
        Id("rewardId", "Reward"),
        EnumOf<ProductType>("productType"),
        Bool("isFeatured", false)
    );
