namespace Vantor;

/// <summary>Holds when what it measures compares so with the value.</summary>
public abstract class ComparableOfferConditionData : OfferConditionData, IComparableConditionData
{
    protected ComparableOfferConditionData() { }

    protected ComparableOfferConditionData(ComparableOfferConditionData other)
        : base(other)
    {
        comparisonType = other.comparisonType;
        comparisonValue = other.comparisonValue;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public ComparisonType comparisonType { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double comparisonValue { get; set; }
}
