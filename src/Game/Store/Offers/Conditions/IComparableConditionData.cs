namespace Vantor;

public interface IComparableConditionData : IOfferConditionData
{
    ComparisonType comparisonType { get; }

    double comparisonValue { get; }
}
