using Tessaro.Engine;

namespace Vantor;

/// <summary>What a season reveals of the main screen, step by step.</summary>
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

    /// <summary>Later conditions go before earlier ones. Null when none is met: then everything is open.</summary>
    public CorralCondition? LastConditionMetOrDefault(Episode episode) =>
        _conditions.LastOrDefault(condition => condition.IsConditionMet(episode));

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("What is revealed follows from the season's progress.");
}
