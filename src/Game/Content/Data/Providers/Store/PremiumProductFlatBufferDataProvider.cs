/*
 * Reads a product sold under platform-specific ids. Slots 0 to 4 hold the common product fields,
 * slot 5 the nested id list, with null treated as empty, and slot 6 dataName.
 */
namespace Vantor;

public sealed class PremiumProductFlatBufferDataProvider()
    : FlatBufferDataProvider<PremiumProductData>(row =>
        new(
            row.Text(0, product => product.id),
            row.Text(6, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), product =>
                product.platformProductIds ?? []
            ),
        }
    );
