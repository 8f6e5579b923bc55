namespace Vantor;

/// <summary>A scheme: bought once, it pays for its customers at the end of each cycle.</summary>
public interface IBusiness : IModifiable
{
    Action<IBusiness>? onBuyBusiness { get; set; }

    /// <summary>Customers came: where the scheme stands now, and how many came.</summary>
    Action<IBusiness, BreakpointProgression, int>? onIncrementProgression { get; set; }

    Action<IBusiness>? onBreakpointLevel { get; set; }

    /// <summary>A cycle began; true when the scheme runs by itself.</summary>
    Action<IBusiness, bool>? onProductionBegin { get; set; }

    /// <summary>The part of the cycle that has passed, from 0 to 1.</summary>
    Action<IBusiness, float>? onProductionUpdate { get; set; }

    Action<IBusiness, bool>? onProductionEnd { get; set; }

    Action<IBusiness>? onAutomate { get; set; }

    /// <summary>The old state and the new one.</summary>
    Action<IBusiness, BusinessStateType, BusinessStateType>? onStateChanged { get; set; }

    /// <summary>So many cycles were paid.</summary>
    Action<IBusiness, int>? onCollect { get; set; }

    /// <summary>One for each character of the record; none where the record leaves a place empty.</summary>
    ICharacter?[] characters { get; }

    IBreakpointSequence breakpointSequence { get; }

    IBusinessData businessData { get; }

    IBusinessBalanceData businessBalanceData { get; }

    BusinessSavedData businessSavedData { get; }

    IBusinessState? businessState { get; }

    BusinessStateType businessStateType { get; }

    /// <summary>Seconds of a cycle.</summary>
    double speed { get; }

    double payoutCurrencyPerSecond { get; }

    double costToBuy { get; }

    double costToAutomate { get; }

    /// <summary>Chooses the state that the saved record implies, without entering it.</summary>
    void InitBusinessState();

    /// <summary>Enters the state, which settles the time that has passed.</summary>
    void Activate();

    bool CanBuy();

    bool MeetsBuyUnlockRequirements();

    void Buy();

    bool CanCollect();

    void Collect(int count);

    bool CanAutomate();

    bool MeetsAutomationUnlockRequirements();

    void Automate();

    bool CanIncrementProgression(int value);

    void IncrementProgression(int value);

    void ChangeState(BusinessStateType businessStateType);

    void FireBuyBusiness();

    void FireIncrementProgression(BreakpointProgression breakpointProgression, int value);

    void FireBreakpointLevel();

    void FireProductionBegin(bool isAutomate, DateTime startTime);

    void FireProductionUpdate(float progression);

    void FireProductionEnd(bool isAutomate);

    void FireAutomate();

    void FireCollect(int count);

    void Destroy();
}
