namespace Vantor;

/// <summary>Its price rises with each purchase, until a period has passed.</summary>
[DataProviderGenerator("IncrementingProductData", automap: true, inheritanceExclusions: [nameof(platformProductIds)])]
public sealed class IncrementingProductData : BaseProductData
{
    public IncrementingProductData() { }

    public IncrementingProductData(IncrementingProductData other)
        : base(other)
    {
        costs = other.costs;
        secondsPerReset = other.secondsPerReset;
    }

    /// <summary>The price of each purchase in a period; the last one also serves all later purchases.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double[] costs { get; set; } = [];

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long secondsPerReset { get; set; }

    public override bool isPremium => false;

    public override bool isContentSpecific => true;

    public static IncrementingProductData Create() => new() { id = NewId.Text() };
}
