namespace Vantor;

public interface IRewardManager
{
    void Load(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBackendManager backendManager,
        Action<IRewardManager>? callback
    );

    void Cleanup();

    IReward GetReward(string id);

    void ClaimReward(string id);
}

/// <summary>Makes a reward of every reward record and pays it by its id.</summary>
public class RewardManager : IRewardManager
{
    private readonly Dictionary<string, IReward> rewardLookup = [];
    private bool isLoaded;

    protected IReadOnlyDictionary<string, IReward> Rewards => rewardLookup;

    protected IDataManager dataManager { get; private set; } = null!;

    protected ICurrencyManager currencyManager { get; private set; } = null!;

    protected IEconomy economy { get; private set; } = null!;

    protected IActionManager actionManager { get; private set; } = null!;

    protected ITimerService timerService { get; private set; } = null!;

    protected IUserData userData { get; private set; } = null!;

    protected IBackendManager backendManager { get; private set; } = null!;

    public void Load(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBackendManager backendManager,
        Action<IRewardManager>? callback
    )
    {
        this.dataManager = dataManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.userData = userData;
        this.backendManager = backendManager;
        isLoaded = true;
        dataManager.onDataAdded += HandleDataAdded;
        userData.onContentChanged += RefreshData;
        callback?.Invoke(this);
    }

    public virtual void Cleanup()
    {
        if (!isLoaded)
            return; // the game ended before it began

        isLoaded = false;
        dataManager.onDataAdded -= HandleDataAdded;
        userData.onContentChanged -= RefreshData;
        rewardLookup.Clear();
    }

    /// <summary>Starts over with the records that the game has now.</summary>
    public void RefreshData()
    {
        rewardLookup.Clear();
        AddRewards(dataManager.GetAllData<IRewardData>());
    }

    public IReward GetReward(string id) =>
        rewardLookup.TryGetValue(id, out var reward) ? reward : throw new RewardNotFoundException($"Reward id: {id} not found");

    public void ClaimReward(string id) => GetReward(id).Claim();

    protected virtual IReward Create(IRewardData record) =>
        record.CreateReward(dataManager, actionManager, currencyManager, economy, timerService, userData);

    private void HandleDataAdded(IDataManager dataManager, Type[] dataTypes, string[] ids)
    {
        if (dataTypes.Contains(typeof(IRewardData)))
            AddRewards(dataManager.GetDataForIds<IRewardData>(ids));
    }

    private void AddRewards(IRewardData[] records)
    {
        foreach (var record in records)
            if (!rewardLookup.ContainsKey(record.id))
                rewardLookup.Add(record.id, Create(record));
    }
}

public sealed class RewardNotFoundException(string message) : RewardException(message);
