namespace Vantor;

/// <summary>Met when the measured amount compares with the record's value as the record says.</summary>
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
