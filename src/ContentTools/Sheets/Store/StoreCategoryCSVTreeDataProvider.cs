using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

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
