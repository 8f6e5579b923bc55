namespace Vantor;

[DataProviderGenerator(
    "NonPremiumOfferData",
    automap: true,
    inheritanceExclusions: [nameof(isFeatured), nameof(platformProductIds)]
)]
public sealed class NonPremiumOfferData : BaseOfferData
{
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double cost { get; set; }
}
