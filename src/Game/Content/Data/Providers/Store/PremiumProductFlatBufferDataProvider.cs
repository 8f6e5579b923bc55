namespace Vantor;

public sealed class PremiumProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<PremiumProductData>(
        (row, product) =>
        {
            product.platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), product =>
                product.platformProductIds ?? []
            );
            product.dataName = row.Text(6, product => product.dataName);
        }
    );
