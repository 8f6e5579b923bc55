using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BundleRewardCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BundleRewardData>(
        ListOf<BundleRewardItem, BundleRewardItemCSVTreeDataProvider>("items").As("rewards"),
        Key("Reward"),
        Always("dataName", ""),
        Always("assetName", null)
    );
