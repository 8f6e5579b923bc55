/*
 * Runs one scheme: it joins the static data, the balance numbers and the saved record, and moves
 * between states that decide what the player may do. InitBusinessState picks the state from the
 * saved record, Activate enters it, ChangeState swaps it and Destroy leaves it. Buy, Automate,
 * Collect and IncrementProgression test the matching Can method and only queue an action. The
 * collecting and incrementing actions then change the balance and report back through Fire
 * methods, which raise the events.
 */
namespace Vantor;

public class Business : IBusiness
{
    /// <summary>
    /// SetState uses the number of the BusinessStateType as index, so the order of the list in the
    /// constructor must match the enum.
    /// </summary>
    private readonly IBusinessState[] allBusinessStates;
    /// <summary>
    /// Null when nothing scales the requirements; Scale and GetRequiredLevel then return the plain
    /// values.
    /// </summary>
    private readonly IDifficultyManager? difficultyManager;

    /// <summary>
    /// The services are assigned before the states are built, because some states are given this
    /// object and timerService. No state is current until InitBusinessState.
    /// </summary>
    public Business(BusinessParameters parameters)
    {
        businessData = parameters.businessData;
        businessBalanceData = parameters.businessBalanceData;
        businessSavedData = parameters.businessSavedData;
        actionManager = parameters.actionManager;
        currencyManager = parameters.currencyManager;
        economy = parameters.economy;
        rewardManager = parameters.rewardManager;
        timerService = parameters.timerService;
        difficultyManager = parameters.difficultyManager;
        breakpointSequence = parameters.breakpointSequenceData.CreateBreakpointSequence(
            parameters.dataManager,
            parameters.rewardManager
        );
        characters = Array.ConvertAll(businessData.associatedCharacterIds, id =>
            CreateCharacter(id, parameters.dataManager, parameters.userData)
        );
        allBusinessStates =
        [
            new WaitToBuyState(),
            new ProduceState(this, timerService),
            new WaitToCollectState(this, timerService),
            new AutoCollectState(this, timerService),
        ];
    }

    /// <summary>
    /// Like the other callbacks, it has a public setter: add with +=, since = drops the handlers
    /// already there.
    /// </summary>
    public Action<IBusiness>? onBuyBusiness { get; set; }

    public Action<IBusiness, BreakpointProgression, int>? onIncrementProgression { get; set; }

    public Action<IBusiness>? onBreakpointLevel { get; set; }

    public Action<IBusiness, bool>? onProductionBegin { get; set; }

    public Action<IBusiness, float>? onProductionUpdate { get; set; }

    public Action<IBusiness, bool>? onProductionEnd { get; set; }

    public Action<IBusiness>? onAutomate { get; set; }

    /// <summary>
    /// Gets the old state first, then the new one.
    /// </summary>
    public Action<IBusiness, BusinessStateType, BusinessStateType>? onStateChanged { get; set; }

    public Action<IBusiness, int>? onCollect { get; set; }

    /// <summary>
    /// Has one place for each id in businessData.associatedCharacterIds, in the same order: "a",
    /// "", "c" gives a character, null and a character.
    /// </summary>
    public ICharacter?[] characters { get; }

    public IBreakpointSequence breakpointSequence { get; }

    public IBusinessData businessData { get; }

    public IModifiableData modifiableData => businessData;

    public IBusinessBalanceData businessBalanceData { get; }

    public BusinessSavedData businessSavedData { get; }

    /// <summary>
    /// Null before InitBusinessState and after Destroy. CanBuy, CanAutomate and CanCollect then
    /// answer false here, and Activate does nothing.
    /// </summary>
    public IBusinessState? businessState { get; private set; }

    /// <summary>
    /// Keeps its last value after Destroy, so it does not tell whether the scheme is still running.
    /// </summary>
    public BusinessStateType businessStateType { get; private set; }

    /// <summary>
    /// Seconds that a cycle takes, so a smaller number is faster.
    /// </summary>
    public double speed => economy.GetSpeed(this, true);

    /// <summary>
    /// A payout of 50 with a speed of 10 gives 5 a second. A speed of zero does not throw but makes
    /// infinity or NaN, which goes through Amounts.Finite.
    /// </summary>
    public double payoutCurrencyPerSecond => Amounts.Finite(economy.GetPayout(this, true) / speed);

    public virtual double costToBuy => GetBuyCostRequirement();

    public virtual double costToAutomate => GetAutomateCostRequirement();

    protected IActionManager actionManager { get; }

    protected ICurrencyManager currencyManager { get; }

    protected IEconomy economy { get; }

    protected IRewardManager rewardManager { get; }

    protected ITimerService timerService { get; }

    /// <summary>
    /// Read afresh from businessData at each use, so increments that are set after construction
    /// still count.
    /// </summary>
    private BusinessRequirementIncrementData Increments => businessData.requirementIncrements;

    public double GetBuyCostRequirement() =>
        Scale(Increments.currencyForPurchase, businessBalanceData.costToBuy, 0, businessData.incrementMode);

    public double GetAutomateCostRequirement() =>
        Scale(Increments.currencyForAutomation, businessBalanceData.costToAutomate, 0, businessData.incrementMode);

    /// <summary>The state that the saved record implies. A cycle that ended meanwhile is noticed when the state is entered.</summary>
    public BusinessStateType GetState()
    {
        // Ownership is tested first: a scheme that is not purchased waits to be bought, whatever
        // its automation flag says. WaitToCollect is not among the answers here.
        if (!businessSavedData.isPurchased)
            return BusinessStateType.WaitToBuy;
        return businessSavedData.isAutomated ? BusinessStateType.AutoCollect : BusinessStateType.Produce;
    }

    /// <summary>
    /// Only selects the state; nothing is entered until Activate, so handlers can be connected in
    /// between.
    /// </summary>
    public virtual void InitBusinessState() => SetState(GetState());

    public virtual void Activate() => businessState?.Enter(timerService);

    public virtual void Destroy()
    {
        businessState?.Exit(timerService);
        businessState = null;
    }

    public virtual void ChangeState(BusinessStateType businessStateType)
    {
        var old = this.businessStateType;
        businessState?.Exit(timerService);
        SetState(businessStateType).Enter(timerService);
        // Raised after the new state has been entered. If Enter itself changes the state, the
        // inner change is therefore reported before this one.
        onStateChanged?.Invoke(this, old, businessStateType);
    }

    /// <inheritdoc cref="ProduceState.EndInTime"/>
    public void EndCycleInTime() => (businessState as ProduceState)?.EndInTime();

    /// <summary>
    /// State, cards and balance are tested in that order, and the first failure ends the test.
    /// </summary>
    public virtual bool CanBuy() =>
        businessState is { canBuy: true }
        && MeetsBuyUnlockRequirements()
        && currencyManager.HasCurrencyAmount(businessBalanceData.buyCurrencyId, costToBuy);

    public virtual bool MeetsBuyUnlockRequirements() =>
        MeetsAll(businessBalanceData.upgradeableCurrencyBuyRequirements, Increments.upgradeableCurrencyForPurchase);

    public virtual void Buy()
    {
        if (CanBuy())
            actionManager.QueueAction(new BuyBusinessAction(this, currencyManager, timerService));
    }

    public virtual bool CanAutomate() =>
        businessState is { canAutomate: true }
        && MeetsAutomationUnlockRequirements()
        && currencyManager.HasCurrencyAmount(businessBalanceData.automateCurrencyId, costToAutomate);

    public virtual bool MeetsAutomationUnlockRequirements() =>
        MeetsAll(businessBalanceData.upgradeableCurrencyAutomationRequirements, Increments.cardLevelForAutomation);

    public virtual void Automate()
    {
        if (CanAutomate())
            actionManager.QueueAction(new AutomateBusinessAction(this, currencyManager, timerService));
    }

    public virtual bool CanCollect() => businessState is { canCollect: true };

    public virtual void Collect(int count)
    {
        if (CanCollect())
            actionManager.QueueAction(new CollectFromBusinessAction(this, count, currencyManager, economy, timerService));
    }

    /// <summary>
    /// A value below 1 throws instead of answering false, so check the number before asking.
    /// </summary>
    public virtual bool CanIncrementProgression(int value)
    {
        if (value < 1)
            throw new InvalidBusinessProgressionException("Cannot increment progression by invalid value.");

        return businessState is { canIncrementProgression: true }
            && currencyManager.HasCurrencyAmount(
                businessBalanceData.progressionCurrencyId,
                economy.GetIncrementProgressionCost(value, this, true)
            );
    }

    public virtual void IncrementProgression(int value)
    {
        // Throws even if an override of CanIncrementProgression would just answer false.
        RequireValidIncrement(value);
        if (CanIncrementProgression(value))
            actionManager.QueueAction(
                new IncrementBusinessProgressionAction(this, value, currencyManager, economy, timerService)
            );
    }

    public virtual void FireBuyBusiness() => onBuyBusiness?.Invoke(this);

    public virtual void FireIncrementProgression(BreakpointProgression breakpointProgression, int value) =>
        onIncrementProgression?.Invoke(this, breakpointProgression, value);

    public virtual void FireBreakpointLevel() => onBreakpointLevel?.Invoke(this);

    /// <summary>
    /// The event does not carry startTime; an override can make use of it.
    /// </summary>
    public virtual void FireProductionBegin(bool isAutomate, DateTime startTime) => onProductionBegin?.Invoke(this, isAutomate);

    public virtual void FireProductionUpdate(float progression) => onProductionUpdate?.Invoke(this, progression);

    public virtual void FireProductionEnd(bool isAutomate) => onProductionEnd?.Invoke(this, isAutomate);

    public virtual void FireAutomate() => onAutomate?.Invoke(this);

    public virtual void FireCollect(int count) => onCollect?.Invoke(this, count);

    protected static void RequireValidIncrement(int value)
    {
        if (value < 1)
            throw new InvalidBusinessProgressionException("Attempting to increment progression by invalid value.");
    }

    protected double Scale(float[] increments, double amount, double cap, IncrementMode mode) =>
        difficultyManager?.Get(increments, amount, cap, mode) ?? amount;

    /// <summary>The level that the card needs in the current playthrough.</summary>
    protected virtual int GetRequiredLevel(
        UpgradeableCurrencyRequirement requirement,
        IUpgradeableCurrency card,
        float[] increments
    )
    {
        var level = requirement.upgradeableCurrencyLevel;
        // The card's own maxLevel is the cap handed to the scaling, where the two prices hand in
        // 0.
        return difficultyManager?.Get(increments, level, card.maxLevel, businessData.incrementMode) ?? level;
    }

    protected IUpgradeableCurrency CardOf(UpgradeableCurrencyRequirement requirement) =>
        currencyManager.GetCurrency<IUpgradeableCurrency>(requirement.upgradeableCurrencyId);

    /// <summary>
    /// An empty list is met, as Array.TrueForAll is true for no elements. A locked card fails
    /// whatever its level.
    /// </summary>
    private bool MeetsAll(UpgradeableCurrencyRequirement[] requirements, float[] increments) =>
        Array.TrueForAll(requirements, requirement =>
        {
            var card = CardOf(requirement);
            return card.isUnlocked && card.currentLevel >= GetRequiredLevel(requirement, card, increments);
        });

    /// <summary>
    /// Neither leaves the old state nor enters the new one; ChangeState wraps it in Exit and Enter
    /// for that.
    /// </summary>
    private IBusinessState SetState(BusinessStateType type)
    {
        businessStateType = type;
        return businessState = allBusinessStates[(int)type];
    }

    /// <summary>
    /// Saved data of another type than CharacterSavedData becomes null in the cast and reaches
    /// CreateCharacter as null.
    /// </summary>
    private static ICharacter? CreateCharacter(string id, IDataManager dataManager, IUserData userData) =>
        string.IsNullOrEmpty(id)
            ? null
            : dataManager
                .GetData<ICharacterData>(id)
                .CreateCharacter((userData.GetSavedData<ICharacterData>(id, dataManager) as CharacterSavedData)!);
}

public class BusinessException : Exception
{
    public BusinessException(string message)
        : base(message) { }

    public BusinessException(IBusiness business, string message)
        : base(message) => this.business = business;

    public BusinessException(string message, Exception innerException)
        : base(message, innerException) { }

    /// <summary>
    /// Set only by the constructor that takes a business; null with the others.
    /// </summary>
    public IBusiness? business { get; }
}

public class InvalidBusinessProgressionException(string message) : BusinessException(message);

public class BusinessNotFoundException(string message) : BusinessException(message);
