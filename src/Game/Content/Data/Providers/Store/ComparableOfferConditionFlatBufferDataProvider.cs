namespace Vantor;

public abstract class ComparableOfferConditionFlatBufferDataProvider<T>()
    : FlatBufferDataProvider<T>(row =>
        new()
        {
            id = row.Text(0, condition => condition.id),
            dataName = row.Text(1, condition => condition.dataName),
            comparisonType = row.Enum(2, condition => condition.comparisonType, ConditionComparisonTypeBuffer.lt),
            comparisonValue = row.Int(3, condition => condition.comparisonValue),
        }
    )
    where T : ComparableOfferConditionData, new();
