using static Vantor.ContentTools.Column;

namespace Vantor.ContentTools;

public sealed class GoalDataSequenceCSVTreeDataProvider() : CSVTreeDataProvider<GoalDataSequence>(Ids("goalIds", "Goal"));
