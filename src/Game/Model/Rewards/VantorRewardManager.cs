using Tessaro.Engine;

namespace Vantor;

public sealed class VantorRewardManager : RewardManager
{
    /// <summary>They keep their bags of results when the rewards are refreshed.</summary>
    private readonly Dictionary<IRewardData, VantorGachaReward> crates = [];

    /// <summary>The free crate was opened, at this time.</summary>
    public event Action<long>? onOpenTimerGacha;

    public event GachaReceivedHandler? onOpenGacha;

    public event Action? onDisplayGachaLoader;

    public event Action? onRemoveGachaLoader;

    public VantorContent? content { get; private set; }

    /// <summary>For amounts that follow the player's income.</summary>
    public VantorGachaRewardData.DynamicCurrencyUpdateDependencies Income =>
        new(dataManager, content?.vantorContentSavedData, userData);

    private VantorCurrencyManager Cards => (VantorCurrencyManager)currencyManager;

    /// <summary>A crate is being claimed while the loading indicator shows.</summary>
    public bool ProcessingGachaReward { get; private set; }

    /// <summary>Also asks for the results that the crates pay in the content's current season.</summary>
    public void LoadContent(VantorContent content)
    {
        this.content = content;
        RefreshData();
        var served = GetAllGachaRewards();
        foreach (var (record, crate) in crates.Where(known => !served.ContainsValue(known.Value)).ToArray())
        {
            crate.StopAwaitingResponse();
            crates.Remove(record); // its season is over
            served.GetValueOrDefault(record.id)?.GoOnFrom(crate);
        }

        foreach (var crate in served.Values)
            crate.ServeRecord();

        Cards.onCurrencyUnlocked -= RollWithNewCard;
        Cards.onCurrencyUnlocked += RollWithNewCard;
    }

    public override void Cleanup()
    {
        if (content is not null)
            Cards.onCurrencyUnlocked -= RollWithNewCard;
        (content, ProcessingGachaReward) = (null, false);
        foreach (var crate in crates.Values)
            crate.StopAwaitingResponse();
        crates.Clear();
        base.Cleanup();
    }

    public void ClaimReward(string id, RewardPayoutHandler? handler) => GetVantorReward(id).Claim(handler);

    /// <param name="id">the reward's id</param>
    /// <param name="handler">receives the payout and credits it</param>
    /// <param name="timestamp">that of the action that claims, so that the game server comes to the same amounts</param>
    public void ClaimReward(string id, RewardPayoutHandler? handler, long timestamp) =>
        GetVantorReward(id).Claim(handler, timestamp);

    /// <inheritdoc cref="VantorRandomizer.SeedOf"/>
    /// <param name="draw">names this draw within the season</param>
    public long SeedOf(string draw, long timestamp)
    {
        if (userData is not VantorUserData { seedToken: not 0 } player)
            return timestamp;

        var content = (VantorContentSavedData)player.GetSavedData<IContentData>(player.contentId, dataManager);
        return VantorRandomizer.SeedOf(player.seedToken, $"{content.totalSeasonsCompleted} {draw}", timestamp);
    }

    public bool HasReward(string id)
    {
        if (Rewards.TryGetValue(id, out var reward) && reward is IVantorReward)
            return true;

        Log.Error($"Reward: {id} - Is not {(reward is null ? "Valid" : "of type IVantorReward")}");
        return false;
    }

    public Dictionary<string, VantorGachaReward> GetAllGachaRewards() =>
        Rewards
            .Where(pair => pair.Value is VantorGachaReward)
            .ToDictionary(pair => pair.Key, pair => (VantorGachaReward)pair.Value);

    public void ShowRewardLoader(bool isGachaBeingClaimed)
    {
        if (onDisplayGachaLoader is null)
            return;

        onDisplayGachaLoader();
        if (isGachaBeingClaimed)
            ProcessingGachaReward = true;
    }

    public void HideRewardLoader(bool isGachaBeingClaimed)
    {
        if (onRemoveGachaLoader is null)
            return;

        onRemoveGachaLoader();
        if (isGachaBeingClaimed)
            ProcessingGachaReward = false;
    }

    protected override IReward Create(IRewardData record)
    {
        if (record is not VantorGachaRewardData crateRecord)
            return base.Create(record);
        if (crates.TryGetValue(record, out var known))
            return known;

        var crate = crateRecord.CreateReward(actionManager, Cards, timerService, (VantorEconomy)economy, this, backendManager);
        crate.onOpenTimerGacha += timestamp => onOpenTimerGacha?.Invoke(timestamp);
        crate.onOpenedGacha += (results, bonus) => onOpenGacha?.Invoke(results, bonus);
        return crates[record] = crate;
    }

    /// <summary>The results that wait in the bags were rolled among the cards that the player had before.</summary>
    private void RollWithNewCard(IUpgradeableCurrency card)
    {
        foreach (var crate in GetAllGachaRewards().Values)
            crate.RequestNewBagOnResponse();
    }

    private IVantorReward GetVantorReward(string id) =>
        GetReward(id) as IVantorReward ?? throw new Exception($"ClaimVantorReward: Reward id {id} is not of IVantorReward type");
}
