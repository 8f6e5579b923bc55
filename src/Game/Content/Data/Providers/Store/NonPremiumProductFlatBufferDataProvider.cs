/*
 * Reads a product with a single currency cost. Slots 0 to 4 hold the common product fields, 5 and
 * 6 the price, and slot 7 supplies dataName, the second constructor argument.
 */
namespace Vantor;

public sealed class NonPremiumProductFlatBufferDataProvider()
    : FlatBufferDataProvider<NonPremiumProductData>(row =>
        new(
            row.Text(0, product => product.id),
            row.Text(7, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            currencyId = row.Text(5, product => product.currencyId),
            cost = row.Double(6, product => product.cost),
        }
    );
