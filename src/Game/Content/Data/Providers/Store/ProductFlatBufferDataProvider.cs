/*
 * Reads product slots 0 to 4 into a new record, then hands it to a subclass callback for the rest.
 */
namespace Vantor;

public abstract class ProductFlatBufferDataProvider<T>(Action<Row<T>, T> more) : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : BaseProductData, new()
{
    /// <summary>
    /// dataName is left to the callback because its slot varies by product: 6, 7 or 8.
    /// </summary>
    private static T Read(Row<T> row, Action<Row<T>, T> more)
    {
        var product = new T
        {
            id = row.Text(0, product => product.id),
            isActive = row.Bool(1, product => product.isActive),
            rewardId = row.Text(2, product => product.rewardId),
            productType = row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            isFeatured = row.Bool(4, product => product.isFeatured),
        };
        more(row, product);
        return product;
    }
}
