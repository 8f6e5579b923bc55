namespace Vantor;

/// <summary>Everything that a running game works with; each player's game has its own.</summary>
public sealed class GameServices
{
    public required ITimerService timerService { get; init; }

    public required IDataManager dataManager { get; init; }

    public required IContentManager contentManager { get; init; }

    public required IBackendManager backendManager { get; init; }

    public required BackendActionManager actionManager { get; init; }

    public required VantorUserData userData { get; init; }

    public required VantorEconomy economy { get; init; }

    public required VantorCurrencyManager currencyManager { get; init; }

    public required VantorRewardManager rewardManager { get; init; }

    public required IDifficultyManager difficultyManager { get; init; }
}
