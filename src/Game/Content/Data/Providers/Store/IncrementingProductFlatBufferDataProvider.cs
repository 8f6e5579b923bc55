namespace Vantor;

public sealed class IncrementingProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<IncrementingProductData>(
        (row, product) =>
        {
            product.currencyId = row.Text(5, product => product.currencyId);
            product.costs = row.Doubles(6, product => product.costs);
            product.secondsPerReset = row.Long(7, product => product.secondsPerReset);
            product.dataName = row.Text(8, product => product.dataName);
        }
    );
