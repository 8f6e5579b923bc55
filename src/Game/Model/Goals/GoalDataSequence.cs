namespace Vantor;

/// <summary>The goals that one slot of a season offers, one after the other.</summary>
public struct GoalDataSequence(string[] goalIds)
{
    public string[] goalIds = goalIds;
}
