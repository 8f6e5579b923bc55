namespace Vantor;

/// <summary>Holds when what it measures compares so with the value.</summary>
public abstract class ComparableOfferConditionData : OfferConditionData, IComparableConditionData
{
    public ComparisonType comparisonType { get; set; }

    public double comparisonValue { get; set; }
}
