/*
 * Reads a store category and its product ids. Arguments follow the constructor, so dataName and
 * assetName, from slots 4 and 5, precede isActive from slot 1.
 */
namespace Vantor;

public sealed class StoreCategoryFlatBufferDataProvider()
    : FlatBufferDataProvider<StoreCategoryData>(row =>
        new(
            row.Text(0, category => category.id),
            row.Text(4, category => category.dataName),
            row.Text(5, category => category.assetName),
            row.Bool(1, category => category.isActive),
            row.Int(2, category => category.priority),
            row.Texts(3, category => category.productIds),
            row.Bool(6, category => category.requiresAutomation)
        )
    );
