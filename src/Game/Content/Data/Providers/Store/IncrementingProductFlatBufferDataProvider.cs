/*
 * Reads a product whose costs form a list rather than one price. Slots 0 to 4 hold the common
 * product fields, 5 to 7 the currency, costs and reset period, and dataName comes last in slot 8.
 */
namespace Vantor;

public sealed class IncrementingProductFlatBufferDataProvider()
    : FlatBufferDataProvider<IncrementingProductData>(row =>
        new(
            row.Text(0, product => product.id),
            row.Text(8, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            currencyId = row.Text(5, product => product.currencyId),
            costs = row.Doubles(6, product => product.costs),
            secondsPerReset = row.Long(7, product => product.secondsPerReset),
        }
    );
