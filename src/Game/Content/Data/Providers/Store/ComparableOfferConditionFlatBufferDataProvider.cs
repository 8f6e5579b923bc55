/*
 * Reads the id, comparison, value and name that comparison conditions share, then leaves
 * construction to the subclass's create delegate, because constructors order these arguments
 * differently.
 */
namespace Vantor;

public abstract class ComparableOfferConditionFlatBufferDataProvider<T>(Func<string, ComparisonType, double, string, T> create)
    : FlatBufferDataProvider<T>(row =>
        create(
            row.Text(0, condition => condition.id),
            row.Enum(2, condition => condition.comparisonType, ConditionComparisonTypeBuffer.lt),
            row.Int(3, condition => condition.comparisonValue),
            row.Text(1, condition => condition.dataName)
        )
    )
    where T : ComparableOfferConditionData;
