namespace Vantor;

/// <summary>The goals that one slot of a season offers, one after the other.</summary>
[DataProviderGenerator]
public struct GoalDataSequence(string[] goalIds)
{
    [CSVDataProviderProperty("Goal"), FlatBufferProviderProperty, GuidReference(typeof(IGoalData))]
    public string[] goalIds = goalIds;
}
