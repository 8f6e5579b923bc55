namespace Vantor;

/// <summary>Compares an amount with the record's value. The conditions about time measure nothing, so theirs is 0.</summary>
public class ComparableOfferCondition(ComparableOfferConditionData record, double inputAmount = 0) : OfferCondition(record)
{
    public override bool Evaluate() =>
        record.comparisonType switch
        {
            ComparisonType.lt => inputAmount < record.comparisonValue,
            ComparisonType.lteq => inputAmount <= record.comparisonValue,
            ComparisonType.eq => inputAmount == record.comparisonValue,
            ComparisonType.gteq => inputAmount >= record.comparisonValue,
            ComparisonType.gt => inputAmount > record.comparisonValue,
            _ => throw new InvalidDataException("ComparableOfferCondition comparision type not specified"),
        };
}
