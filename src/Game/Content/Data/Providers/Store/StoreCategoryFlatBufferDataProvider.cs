namespace Vantor;

public sealed class StoreCategoryFlatBufferDataProvider()
    : FlatBufferDataProvider<StoreCategoryData>(row =>
        new()
        {
            id = row.Text(0, category => category.id),
            isActive = row.Bool(1, category => category.isActive),
            priority = row.Int(2, category => category.priority),
            productIds = row.Texts(3, category => category.productIds),
            dataName = row.Text(4, category => category.dataName),
            assetName = row.Text(5, category => category.assetName),
            requiresAutomation = row.Bool(6, category => category.requiresAutomation),
        }
    );
