using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Does once more what a batch says that the player did, starting from the server's own state of the player. What the game
/// claims to have paid or got doesn't count.
/// </summary>
internal sealed class BatchReplay(FeatureRegistry server, Player player, SentState? sent, DateTime now) : IDisposable
{
    private readonly ActionClock clock = new();
    private SeasonReplay? game;
    private bool isUnreadable;

    public FeatureRegistry Server => server;

    public Player Player => player;

    /// <summary>The server's time. That of the action is <c>Game.Clock.now</c>.</summary>
    public DateTime Now => now;

    /// <summary>The game's state after the whole batch; null in a batch that begins a content.</summary>
    public SentState? Sent => sent;

    /// <summary>The player's model. After <see cref="CloseGame"/> it is made anew from what was stored.</summary>
    public SeasonReplay Game => game ??= new SeasonReplay(server, player, clock, Rounding);

    public Rounding Rounding { get; } = new();

    /// <exception cref="RefusedException">No honest game does this.</exception>
    public void Repeat(SentAction action)
    {
        var rule = server.Rules.Find(action.Name);
        clock.now = player.Timeline.LimitNext(
            action.Time ?? now,
            mayBeEarlier: action.Name == nameof(VantorCollectFromBusinessAction)
        );

        // Before this action the player may have no content, or one whose state can't be read.
        if (action.Name == nameof(VantorBeginContentAction) || CanMakeGame())
            Run(rule, action);
    }

    /// <summary>Whether the model is still the player's.</summary>
    public bool IsOpen(SeasonReplay model) => game == model;

    /// <summary>Stores the model and ends it, for a rule that has changed the season or is about to change the player's state.</summary>
    public void CloseGame()
    {
        if (game is null)
            return;

        server.RaiseBatchRepeated(game);
        game.Store();
        Dispose();
    }

    /// <summary>Opens the crate that explains the claimed amounts. It credits nothing, and doesn't ask whether the crate is owed.</summary>
    public RewardResult[] Draw(VantorGachaReward crate, Dictionary<string, double> claimed) =>
        new CrateRow(server, player, (VantorGachaRewardData)crate.rewardData).Draw(claimed, Game);

    public void Dispose()
    {
        game?.Dispose();
        game = null;
    }

    /// <summary>What the game's own model refuses can't have happened.</summary>
    private void Run(ActionRule rule, SentAction action)
    {
        try
        {
            var mayImprove = game is not null && action.Name != nameof(VantorCollectFromBusinessAction);
            var improvement = mayImprove ? new Improvement(this) : null;
            rule(this, action);
            improvement?.KeepWorth();
            game?.RequireNoDebt();
        }
        catch (Exception refusal) when (refusal is CurrencyException or RewardException or BusinessException or DataException)
        {
            throw RefusedException.InvalidActions($"{action.Name}: {refusal.Message}");
        }
    }

    /// <summary>A stored state that the model can't read must not keep the player from saving the rest.</summary>
    private bool CanMakeGame()
    {
        if (player.ContentId is null)
            throw RefusedException.InvalidActions("The player has not begun any content");
        if (isUnreadable)
            return false;

        try
        {
            return Game is not null;
        }
        catch (Exception problem) when (IsFaultOfState(problem))
        {
            Log.Exception($"The state of player {player.Uid} can't be read: the batch's actions change nothing", problem);
            isUnreadable = true;
            return false;
        }
    }

    /// <summary>
    /// What the model throws at a value that makes no sense. Anything else is trouble of the server's, such as a busy disk, and may
    /// have passed when the game sends the batch again.
    /// </summary>
    private static bool IsFaultOfState(Exception problem) =>
        problem
            is FormatException
                or ArgumentException
                or ArithmeticException
                or IndexOutOfRangeException
                or KeyNotFoundException
                or DataException;
}
