namespace Vantor;

public sealed class NonPremiumProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<NonPremiumProductData>(
        (row, product) =>
        {
            product.currencyId = row.Text(5, product => product.currencyId);
            product.cost = row.Double(6, product => product.cost);
            product.dataName = row.Text(7, product => product.dataName);
        }
    );
