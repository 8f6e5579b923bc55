using Tessaro.Engine;

namespace Vantor;

/// <summary>The steps in which a season reveals the main screen.</summary>
[Authored]
public sealed class CorralConditionSetData : DataAsset, IStaticData
{
    [Authored("condition")]
    private List<CorralCondition> _conditions = [];

    public string id => name;

    public IReadOnlyList<CorralCondition> conditions => _conditions;

    public bool isContentSpecific => false;

    public void Init(IUserData userData, IDataManager dataManager, ICurrencyManager currencyManager)
    {
        foreach (var condition in _conditions)
            condition.Init(userData, dataManager, currencyManager);
    }

    /// <summary>A later condition wins over an earlier one. Null if none is met, which means everything is open.</summary>
    public CorralCondition? LastConditionMetOrDefault(Episode episode) =>
        _conditions.LastOrDefault(condition => condition.IsConditionMet(episode));

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("What is revealed follows from the season's progress.");
}
