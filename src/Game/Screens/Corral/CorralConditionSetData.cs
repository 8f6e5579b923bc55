using Tessaro.Engine;

namespace Vantor;

/// <summary>The steps in which a season reveals the main screen.</summary>
public sealed class CorralConditionSetData : IStaticData
{
    [Authored("condition")]
    private List<CorralCondition> _conditions = [];

    public CorralConditionSetData() { }

    public CorralConditionSetData(string id) => this.id = id;

    /// <summary>An empty set with the id of the other.</summary>
    public CorralConditionSetData(CorralConditionSetData other)
        : this(other.id) { }

    public string id { get; private set; } = "";

    public IReadOnlyList<CorralCondition> conditions => _conditions;

    public bool isContentSpecific => false;

    public static CorralConditionSetData Create() => new(NewId.Text());

    public void Init(IUserData userData, IDataManager dataManager, ICurrencyManager currencyManager)
    {
        foreach (var condition in _conditions)
            condition.Init(userData, dataManager, currencyManager);
    }

    /// <summary>A later condition wins over an earlier one. Null if none is met, which means everything is open.</summary>
    public CorralCondition? LastConditionMetOrDefault(Episode episode) =>
        _conditions.LastOrDefault(condition => condition.IsConditionMet(episode));

    /// <returns>After how many more goals this part of the screen opens. Null if not in this season.</returns>
    public int? CountGoalsUntilRevealed(string corralId, Episode episode)
    {
        var completed = episode.seasonSavedData.GetNumberOfCompletedGoals();
        var all = episode.seasonData.goalDataSequences.Sum(sequence => sequence.goalIds.Length);
        for (var more = 1; completed + more <= all; more++)
        {
            var then = _conditions.LastOrDefault(condition => condition.IsConditionMet(episode, completed + more));
            if (then?.IsRevealed(corralId) is not false)
                return more;
        }

        return null;
    }

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("What is revealed follows from the season's progress.");
}
