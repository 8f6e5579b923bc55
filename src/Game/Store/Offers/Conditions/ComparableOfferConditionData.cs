namespace Vantor;

/// <summary>Met when the measured amount compares with the record's value as the record says.</summary>
public abstract class ComparableOfferConditionData : OfferConditionData, IComparableConditionData
{
    protected ComparableOfferConditionData() { }

    protected ComparableOfferConditionData(string id, ComparisonType comparisonType, double comparisonValue, string dataName)
        : base(id, dataName)
    {
        this.comparisonType = comparisonType;
        this.comparisonValue = comparisonValue;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public ComparisonType comparisonType { get; set; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double comparisonValue { get; set; }
}
