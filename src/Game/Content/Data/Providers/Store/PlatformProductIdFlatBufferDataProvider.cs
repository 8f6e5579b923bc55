/*
 * Reads a pair of store platform and the product id used on it.
 */
namespace Vantor;

public sealed class PlatformProductIdFlatBufferDataProvider()
    : FlatBufferDataProvider<PlatformProductId>(row =>
        new(row.Enum(0, product => product.platform, StorePlatformBuffer.None), row.Text(1, product => product.productId))
    );
