using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class BundleRewardItemCSVTreeDataProvider()
    : CSVTreeStaticDataProvider<BundleRewardItem>(
        Text("itemId"),
        Double("amount"),
        Text("type").As("rewardType"),
        Always("dataName", "")
    );
