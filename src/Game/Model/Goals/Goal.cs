namespace Vantor;

public delegate void OnGoalProgressDelegate(double currentProgression, double targetProgression, float progressionPercentage);

/// <summary>The live goal of a slot: it watches the season and counts towards its target.</summary>
public interface IGoal
{
    event OnGoalProgressDelegate? onProgress;

    Action<IGoal>? onClaim { get; set; }

    IGoalData goalData { get; }

    GoalSequenceSavedData goalSequenceSavedData { get; }

    double targetProgression { get; }

    float normalizedProgress { get; }

    bool canClaim { get; }

    void Claim();

    void Activate();

    void Deactivate();
}

/// <summary>
/// What all kinds of goal share: progress that a slot's saved record keeps, a target that grows with each playthrough, and
/// watching the season until the target is reached. A kind says what it watches and what counts.
/// </summary>
public abstract class Goal<TData>(
    ISeason season,
    TData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : IGoal
    where TData : IGoalData
{
    private readonly List<Action> watched = [];

    public event OnGoalProgressDelegate? onProgress;

    public Action<IGoal>? onClaim { get; set; }

    public IGoalData goalData => Data;

    public GoalSequenceSavedData goalSequenceSavedData { get; } = savedData;

    /// <summary>Never above the target with which the goal started, since progress ends there.</summary>
    public double targetProgression
    {
        get
        {
            var started = goalSequenceSavedData.dynamicTargetProgression;
            return started > 0 ? Math.Min(started, GetTarget()) : GetTarget();
        }
    }

    public float normalizedProgress =>
        targetProgression > 0 ? (float)Math.Clamp(goalSequenceSavedData.progression / targetProgression, 0, 1) : 1;

    public virtual bool canClaim => goalSequenceSavedData.progression >= targetProgression;

    protected ISeason Season { get; } = season;

    protected TData Data { get; } = data;

    public void Claim() => onClaim?.Invoke(this);

    public virtual void Activate() => Watch();

    public void Deactivate()
    {
        foreach (var end in watched)
            end();
        watched.Clear();
    }

    protected abstract void Watch();

    protected virtual double GetTarget() => Scale(Data.amount, 0);

    protected double Scale(double amount, double cap) =>
        difficultyManager.Get(Data.difficultyIncrement, amount, cap, Data.incrementMode);

    /// <summary>Watches something until the goal ends.</summary>
    protected void Watch(Action begin, Action end)
    {
        begin();
        watched.Add(end);
    }

    protected void WatchGains(ICurrency currency) => WatchDifference(currency, Count);

    protected void WatchDifference(ICurrency currency, Action<double> count)
    {
        void Handle(ICurrency changed, double oldValue, double newValue, double difference) => count(difference);
        Watch(() => currency.onCurrencyChanged += Handle, () => currency.onCurrencyChanged -= Handle);
    }

    /// <summary>
    /// Adds to the progress. Negative values don't count. The server hears of the same things in larger portions, so count what
    /// there is, such as cycles, and not how often something is raised.
    /// </summary>
    protected void Count(double value)
    {
        if (value > 0)
            Progress(() => goalSequenceSavedData.Progress(value));
    }

    /// <summary>The last upgrades cost months. A goal that waits for them would keep the player in the season for as long.</summary>
    protected void CompleteIfMaxed(IEnumerable<IUpgradeable> cards)
    {
        if (cards.Any(card => card.isMaxLevel) && !cards.Any(card => card.CanUpgrade()))
            Count(targetProgression);
    }

    /// <summary>Calls the handler whenever something is spent that could have paid for an upgrade. Cash never does.</summary>
    protected void WatchSpending(Action handler)
    {
        void Handle(ICurrency changed, double oldValue, double newValue, double difference)
        {
            if (difference < 0 && changed.currencyData.id != CurrencyIds.Cash)
                handler();
        }

        Watch(() => Season.currencyManager.onCurrencyChanged += Handle, () => Season.currencyManager.onCurrencyChanged -= Handle);
    }

    protected void Progress(Action change)
    {
        if (goalSequenceSavedData.progression >= targetProgression)
            return;

        change();
        TellProgress();
    }

    protected void TellProgress() => onProgress?.Invoke(goalSequenceSavedData.progression, targetProgression, normalizedProgress);
}

/// <summary>The goals that one slot of a season offers, one after the other.</summary>
[DataProviderGenerator]
public struct GoalDataSequence(string[] goalIds)
{
    [CSVDataProviderProperty("Goal"), FlatBufferProviderProperty, GuidReference(typeof(IGoalData))]
    public string[] goalIds = goalIds;
}

/// <summary>The goal's record asks for something that can never be reached.</summary>
public sealed class InvalidGoalDataException(IGoal goal, string message) : GoalException(goal, message);

public sealed class InvalidGoalTargetAmountException(string message) : GoalException(message);

public sealed class GoalNotFoundException(string message) : GoalException(message);

public class GoalException : Exception
{
    public readonly IGoal? goal;

    public GoalException(string message)
        : base(message) { }

    public GoalException(IGoal goal, string message)
        : base(message)
    {
        this.goal = goal;
    }

    public GoalException(string message, Exception innerException)
        : base(message, innerException) { }
}
