namespace Vantor;

public sealed class BundleRewardItemFlatBufferDataProvider()
    : FlatBufferDataProvider<BundleRewardItem>(row =>
    {
        row.Text(3, _ => "dataName"); // bundles and their items have no names, but the file has room for them
        return new(row.Text(0, item => item.id), row.Text(1, item => item.rewardType), row.Double(2, item => item.amount));
    });
