namespace Vantor;

public delegate void ActionPayoutCollectedHandler(RewardResult[] rewards);

public delegate void ClaimBreakpointResponseHandler(ClaimBreakpointResponsePayload payload);

/// <summary>A scheme of the game: its cards decide when it can be had, and its breakpoints pay rewards.</summary>
public class VantorScheme(BusinessParameters parameters) : Business(parameters)
{
    private const int MAX_DICBAG_RETRY_COUNT = 3;

    /// <summary>What the crates of the next breakpoints hold, by the level that they are paid for.</summary>
    private readonly Dictionary<int, RewardResult[]> cachedRewardResults = [];

    private bool isProcessingClaimBreakpointAction;

    /// <summary>What a breakpoint paid.</summary>
    public event Action<RewardResult[]>? onIncrementProgressionReceivedData;

    /// <summary>The server didn't fill a breakpoint's crate. It would be lost, so the customers weren't bought.</summary>
    public event Action? onBreakpointCrateMissing;

    public VantorSchemeData? vantorSchemeData => businessData as VantorSchemeData;

    public IncrementMode incrementModeForLevelScaling => IncrementMode.Additive;

    /// <summary>The player has the scheme's own card, or the scheme has none.</summary>
    public bool hasSchemeCard =>
        businessData.associatedUpgradeableCurrencyIds.Length == 0
        || currencyManager is not IUpgradeableCurrencyManager cards
        || cards.GetUpgradeableCurrency(GetSchemeUnlockRequirement()).isUnlocked;

    /// <summary>The scheme's own card; empty when it has none.</summary>
    public string GetSchemeUnlockRequirement() => businessData.associatedUpgradeableCurrencyIds.FirstOrDefault() ?? "";

    public UpgradeableCurrencyRequirement? GetSchemeBuyRequirement() =>
        businessBalanceData.upgradeableCurrencyBuyRequirements.FirstOrDefault();

    public int GetUpgradeableCurrencyRequirementLevelForPurchase(UpgradeableCurrencyRequirement requirement) =>
        GetRequiredLevel(requirement, CardOf(requirement), businessData.requirementIncrements.upgradeableCurrencyForPurchase);

    public int GetUpgradeableCurrencyRequirementLevelForAutomation(UpgradeableCurrencyRequirement requirement) =>
        GetRequiredLevel(requirement, CardOf(requirement), businessData.requirementIncrements.cardLevelForAutomation);

    /// <summary>The player has the money, whatever else the scheme asks for.</summary>
    public bool CanAfford() => currencyManager.HasCurrencyAmount(businessBalanceData.buyCurrencyId, costToBuy);

    public override bool CanBuy() => (businessSavedData.isUnlocked || hasSchemeCard) && base.CanBuy();

    public virtual bool MeetsBothBuyUnlockRequirements() => hasSchemeCard && MeetsBuyUnlockRequirements();

    public override void Collect(int count) => Collect(null, count);

    /// <param name="actionPayoutCollected">Called with what one cycle paid.</param>
    public void Collect(ActionPayoutCollectedHandler? actionPayoutCollected, int count)
    {
        if (!CanCollect())
            return;

        var action = new VantorCollectFromBusinessAction(this, count, currencyManager, economy, timerService, false);
        if (actionPayoutCollected is not null)
            action.ConnectExposer(actionPayoutCollected);
        actionManager.QueueAction(action);
    }

    public override void IncrementProgression(int value) => IncrementProgression(value, null);

    /// <param name="actionPayoutCollected">Called with what a breakpoint pays, if these customers reach one.</param>
    public void IncrementProgression(int value, ActionPayoutCollectedHandler? actionPayoutCollected)
    {
        RequireValidIncrement(value);
        if (isProcessingClaimBreakpointAction || !CanIncrementProgression(value))
            return;

        // Crates are drawn first, which may take an answer of the game server. Until then nothing is paid or written.
        DrawCrates(
            businessSavedData.breakpointLevel + 1,
            businessSavedData.GetBreakpointLevelWith(value, breakpointSequence),
            () =>
            {
                if (CanIncrementProgression(value))
                    QueueIncrement(value, payout => HandleIncrementProgression(payout, actionPayoutCollected));
            }
        );
    }

    /// <summary>Tells of new customers and claims the breakpoints that they have just reached.</summary>
    public void FireIncrementProgression(
        BreakpointProgression breakpointProgression,
        int value,
        ClaimBreakpointResponseHandler? responseHandler,
        int levelsReached = 1
    )
    {
        FireIncrementProgression(breakpointProgression, value);
        var newLevel = businessSavedData.breakpointLevel;
        for (var level = newLevel - levelsReached + 1; level <= newLevel; level++)
            ClaimBreakpoint(level, responseHandler);
    }

    /// <summary>The season ends: what is automated stops, and stays automated until it is built anew.</summary>
    public void StopAutomation()
    {
        if (businessStateType == BusinessStateType.AutoCollect)
            businessState?.Exit(timerService);
    }

    protected override int GetRequiredLevel(
        UpgradeableCurrencyRequirement requirement,
        IUpgradeableCurrency card,
        float[] increments
    )
    {
        if (requirement.upgradeableCurrencyLevelOverride >= 0)
            return requirement.upgradeableCurrencyLevelOverride;

        var level = Scale(increments, requirement.upgradeableCurrencyLevel, card.maxLevel, incrementModeForLevelScaling);
        return (int)(level + 0.5);
    }

    private void DrawCrates(int level, int lastLevel, Action onDrawn)
    {
        while (level <= lastLevel && (cachedRewardResults.ContainsKey(level) || CrateOf(level) is null))
            level++;
        if (level > lastLevel)
        {
            onDrawn();
            return;
        }

        isProcessingClaimBreakpointAction = true;
        CrateOf(level)!
            .DrawWithLoader(false, MAX_DICBAG_RETRY_COUNT, results =>
            {
                isProcessingClaimBreakpointAction = false;
                if (results is null)
                {
                    onBreakpointCrateMissing?.Invoke();
                    return;
                }

                cachedRewardResults[level] = results;
                DrawCrates(level + 1, lastLevel, onDrawn);
            });
    }

    private VantorGachaReward? CrateOf(int level) => (breakpointSequence.GetBreakpoint(level - 1) as VantorBreakpoint)?.Crate;

    private void QueueIncrement(int value, ClaimBreakpointResponseHandler onBreakpoint) =>
        actionManager.QueueAction(
            new VantorIncrementBusinessProgressionAction(timerService, this, value, currencyManager, economy, onBreakpoint)
        );

    private void HandleIncrementProgression(
        ClaimBreakpointResponsePayload payout,
        ActionPayoutCollectedHandler? actionPayoutCollected
    )
    {
        actionPayoutCollected?.Invoke(payout.rewards);
        onIncrementProgressionReceivedData?.Invoke(payout.rewards);
    }

    private void ClaimBreakpoint(int level, ClaimBreakpointResponseHandler? responseHandler)
    {
        var action = new VantorClaimBreakpointAction(timerService, this, level, currencyManager, rewardManager, responseHandler);
        if (cachedRewardResults.Remove(level, out var results))
            action.UpdateDicebagRewardResults(results);
        actionManager.QueueAction(action);
    }
}

[DataProviderGenerator("VantorSchemeData")]
public class VantorSchemeData : BusinessData, IVantorStaticData
{
    public VantorSchemeData() { }

    public VantorSchemeData(string id, string[] associatedCharacterIds, string[] associatedCurrencyIds, bool isContentSpecific)
        : base(id, associatedCharacterIds, associatedCurrencyIds, isContentSpecific) { }

    public VantorSchemeData(VantorSchemeData source)
        : base(source)
    {
        dataName = source.dataName;
        assetName = source.assetName;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string? assetName { get; set; } = "";

    public static new VantorSchemeData Create() => new() { id = NewId.Text() };

    public override ISavedData CreateSavedData() => new VantorSchemeSavedData();

    public override IBusiness CreateBusiness(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IRewardManager rewardManager,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBusinessBalanceData businessBalanceData,
        IBreakpointSequenceData breakpointSequenceData,
        IDifficultyManager? difficultyManager,
        BusinessSavedData businessSavedData
    ) =>
        new VantorScheme(
            new BusinessParameters(
                dataManager,
                currencyManager,
                economy,
                rewardManager,
                actionManager,
                timerService,
                userData,
                this,
                businessBalanceData,
                breakpointSequenceData,
                difficultyManager,
                businessSavedData
            )
        );
}

public class VantorSchemeSavedData : BusinessSavedData
{
    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch | GameStateChange.Ascension;
}

public struct ClaimBreakpointResponsePayload
{
    public RewardResult[] rewards;
}
