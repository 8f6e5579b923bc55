namespace Vantor;

/// <summary>One chapter of a content: its schemes, its goal slots, and the way out of it.</summary>
public interface ISeason : IModifier, IModifiable
{
    /// <summary>A slot received its goal, or none because its sequence is exhausted.</summary>
    Action<IGoal?, int>? onCreateGoal { get; set; }

    Action<IGoal>? onClaimGoal { get; set; }

    /// <summary>The season has been reset; its content loads the next one.</summary>
    Action<ISeason>? onAscend { get; set; }

    ICurrencyManager currencyManager { get; }

    IBusiness[] businesses { get; }

    /// <summary>One per slot; empty where the slot's sequence is exhausted.</summary>
    IGoal?[] goals { get; }

    ISeasonData seasonData { get; }

    SeasonSavedData seasonSavedData { get; }

    void LoadSeason(IContent content, ITimerService timerService);

    void UnloadSeason();

    void ClaimGoal(IGoal goal);

    bool CanAscend();

    void BeginAscend();

    IBusiness GetBusiness(string id);

    bool HasBusiness(string id);

    IGoal GetGoal(string id);

    void FireCreateGoal(IGoal? goal, int slotIndex);

    void FireClaimGoal(IGoal goal);

    void FireAscend();
}

/// <summary>
/// A chapter of a content: some schemes, and goal slots that each walk through their goals. Enough claimed goals allow the
/// player to ascend into the next season. The season also changes its schemes' numbers with each breakpoint they reach.
/// </summary>
public class Season : ISeason
{
    private readonly IDifficultyManager difficultyManager;
    private readonly IEconomy economy;

    /// <summary>For each slot, the place in its sequence of the goal that is in it.</summary>
    private int[] goalIndices = [];

    public Season(SeasonParameters parameters)
    {
        seasonData = parameters.seasonData;
        userData = parameters.userData;
        rewardManager = parameters.rewardManager;
        currencyManager = parameters.currencyManager;
        economy = parameters.economy;
        dataManager = parameters.dataManager;
        actionManager = parameters.actionManager;
        difficultyManager = parameters.difficultyManager;
        seasonSavedData = (SeasonSavedData)userData.GetSavedData<ISeasonData>(seasonData.id, dataManager);
        modifierData = new BoundModifiers(
            seasonData.businessSeasonDatas.SelectMany(
                (scheme, place) => scheme.modifierDatas.Select(modifier => modifier.Bind(() => LevelOf(modifier, place)))
            )
        );
    }

    public Action<IGoal?, int>? onCreateGoal { get; set; }

    public Action<IGoal>? onClaimGoal { get; set; }

    public Action<ISeason>? onAscend { get; set; }

    public ICurrencyManager currencyManager { get; }

    public IBusiness[] businesses { get; private set; } = [];

    public IGoal?[] goals { get; private set; } = [];

    public ISeasonData seasonData { get; }

    public SeasonSavedData seasonSavedData { get; }

    public IModifierData modifierData { get; }

    public IModifiableData modifiableData => seasonData;

    protected IContent? content { get; private set; }

    protected IUserData userData { get; }

    protected IRewardManager rewardManager { get; }

    protected IDataManager dataManager { get; }

    protected IActionManager actionManager { get; }

    protected IEconomy Economy => economy;

    protected ITimerService timerService { get; private set; } = null!;

    public virtual void LoadSeason(IContent content, ITimerService timerService)
    {
        this.content = content;
        this.timerService = timerService;
        RegisterModifier(economy);

        businesses = Array.ConvertAll(seasonData.businessSeasonDatas, CreateBusiness);
        foreach (var scheme in businesses)
            scheme.InitBusinessState();

        goalIndices = new int[seasonData.goalDataSequences.Length];
        goals = new IGoal?[seasonData.goalDataSequences.Length];
        for (var slot = 0; slot < goals.Length; slot++)
            CreateGoal(slot);

        // The schemes settle the time away last, so that the goals count what they earn.
        foreach (var scheme in businesses)
            scheme.Activate();
    }

    public virtual void UnloadSeason()
    {
        UnregisterModifier(economy);
        foreach (var scheme in businesses)
            scheme.Destroy();
        foreach (var goal in goals)
            goal?.Deactivate();
        businesses = [];
        goals = [];
        content = null;
    }

    /// <summary>Puts the slot's next goal into it, or none after the last.</summary>
    public virtual void CreateGoal(int slotIndex)
    {
        goals[slotIndex]?.Deactivate();
        goals[slotIndex] = null;

        var slot = seasonSavedData.goalSequenceSavedData[slotIndex];
        var goalIds = seasonData.goalDataSequences[slotIndex].goalIds;
        if (slot.goalIndex >= goalIds.Length)
        {
            FireCreateGoal(null, slotIndex);
            return;
        }

        var goal = dataManager.GetData<IGoalData>(goalIds[slot.goalIndex]).CreateGoal(this, slot, difficultyManager);
        goals[slotIndex] = goal;
        goalIndices[slotIndex] = slot.goalIndex;
        if (slot.dynamicTargetProgression > 0)
        {
            goal.Activate();
            FireCreateGoal(goal, slotIndex);
        }
        else
            actionManager.QueueAction(new CreateGoalAction(this, goal, userData, timerService));
    }

    public virtual void ClaimGoal(IGoal goal)
    {
        if (!CanClaim(goal))
            return;

        actionManager.QueueAction(new ClaimGoalAction(this, goal, rewardManager, timerService));
        CreateGoal(goal.goalSequenceSavedData.slotIndex);
    }

    public bool CanAscend() => seasonSavedData.GetNumberOfCompletedGoals() >= seasonData.numberOfGoalsRequired;

    public virtual void BeginAscend()
    {
        if (CanAscend() && content is not null)
            actionManager.QueueAction(
                new AscendAction(GetAscensionReward(), content, this, rewardManager, economy, timerService)
            );
    }

    public IBusiness GetBusiness(string id) =>
        Array.Find(businesses, scheme => scheme.businessData.id == id)
        ?? throw new BusinessNotFoundException($"Business id: {id} not found in Season id: {seasonData.id}");

    public bool HasBusiness(string id) => Array.Exists(businesses, scheme => scheme.businessData.id == id);

    public IGoal GetGoal(string id) =>
        Array.Find(goals, goal => goal?.goalData.id == id)
        ?? throw new GoalNotFoundException($"Goal id: {id} not found in Season id: {seasonData.id}");

    public void FireCreateGoal(IGoal? goal, int slotIndex) => onCreateGoal?.Invoke(goal, slotIndex);

    public void FireClaimGoal(IGoal goal) => onClaimGoal?.Invoke(goal);

    /// <summary>Deletes what doesn't outlive the season, then lets the content go on to the next one.</summary>
    public void FireAscend()
    {
        foreach (var scheme in businesses)
            DeleteIfOver(scheme.businessSavedData, userData.GetSavedDataKey<IBusinessData>(scheme.businessData.id, dataManager));
        DeleteIfOver(seasonSavedData, userData.GetSavedDataKey<ISeasonData>(seasonData.id, dataManager));
        (userData as VantorUserData)?.ClearAllSchemeData();

        onAscend?.Invoke(this);
        currencyManager.Ascend();
    }

    public void RegisterModifier(IEconomy economy) => economy.RegisterModifer(this);

    public void UnregisterModifier(IEconomy economy) => economy.UnregisterModifier(this);

    public void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels)
    {
        foreach (var modifier in modifierData.modifierDatas)
            if (modifier.Affects(modifiable.modifiableData.modifiableId, category))
                ApplyModifiers(modifier, ref value, additionalLevels);
    }

    public void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels)
    {
        var index = modifierDataToApply.GetIndex() + additionalLevels;
        if (index >= 0)
            modifierDataToApply.Apply(index, ref value);
    }

    /// <summary>A claimed goal may stay in its slot while its crate opens.</summary>
    protected bool CanClaim(IGoal goal)
    {
        var slot = Array.IndexOf(goals, goal);
        return slot >= 0 && goalIndices[slot] == goal.goalSequenceSavedData.goalIndex && goal.canClaim;
    }

    protected AscensionRewardData GetAscensionReward() => dataManager.GetData<AscensionRewardData>(seasonData.ascensionRewardId);

    protected virtual bool Qualifies(IBusiness scheme) => scheme.MeetsBuyUnlockRequirements();

    private IBusiness CreateBusiness(BusinessSeasonData entry)
    {
        var record = dataManager.GetData<IBusinessData>(entry.businessId);
        record.requirementIncrements = content!.contentData.requirementIncrements;
        var scheme = record.CreateBusiness(
            dataManager,
            currencyManager,
            economy,
            rewardManager,
            actionManager,
            timerService,
            userData,
            dataManager.GetData<IBusinessBalanceData>(entry.businessBalanceId),
            dataManager.GetData<IBreakpointSequenceData>(entry.breakpointSequenceId),
            difficultyManager,
            (BusinessSavedData)userData.GetSavedData<IBusinessData>(entry.businessId, dataManager)
        );

        if (Qualifies(scheme))
            scheme.businessSavedData.Unlock();
        scheme.businessSavedData.IncrementProgression(0, scheme.breakpointSequence); // an update may have moved breakpoints
        return scheme;
    }

    /// <summary>The scheme's breakpoint level; once all are reached, no higher than the modifier has amounts.</summary>
    private int LevelOf(ModifierData modifier, int place)
    {
        if (place >= businesses.Length)
            return 0; // the season isn't loaded

        var level = businesses[place].businessSavedData.breakpointLevel;
        return level < businesses[place].breakpointSequence.breakpoints.Length
            ? level
            : Math.Min(level, modifier.amounts.Length - 1);
    }

    private void DeleteIfOver(ISavedData savedData, string key)
    {
        if (!savedData.statesToDeleteSavedDataOn.HasFlag(GameStateChange.Ascension))
            return;

        savedData.MarkForDeletion();
        userData.ForceSave(key);
    }
}
