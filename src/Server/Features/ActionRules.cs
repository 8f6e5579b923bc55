namespace Vantor.Server;

/// <summary>
/// Does on the server what an action did in the game. It needn't ask whether the player can pay: a batch that spends more than
/// the player has is refused.
/// </summary>
/// <exception cref="RefusedException">No honest game does this: nothing of the batch is kept.</exception>
internal delegate void ActionRule(BatchReplay replay, SentAction action);

/// <summary>The rule for each class of action. A batch with an action that has none is refused, which restarts the game.</summary>
internal sealed class ActionRules(bool allowsCheats)
{
    private readonly Dictionary<string, ActionRule?> rules = [];

    /// <summary>The names of all actions that a feature has decided about.</summary>
    public IReadOnlyCollection<string> Names => rules.Keys;

    public void Add<TAction>(ActionRule rule)
        where TAction : IAction => rules.Add(typeof(TAction).Name, rule);

    /// <summary>For an action that changes only keys of the game's own, or nothing.</summary>
    public void Accept<TAction>()
        where TAction : IAction => Add<TAction>((_, _) => { });

    /// <summary>For an action that the game never sends.</summary>
    public void Refuse<TAction>()
        where TAction : IAction => rules.Add(typeof(TAction).Name, null);

    /// <summary>A rule that only a debug server has; any other refuses the action.</summary>
    public void AddCheat<TAction>(ActionRule rule)
        where TAction : IAction => rules.Add(typeof(TAction).Name, allowsCheats ? rule : null);

    /// <exception cref="RefusedException">There is none.</exception>
    public ActionRule Find(string name) =>
        rules.GetValueOrDefault(name)
        ?? throw RefusedException.InvalidActions($"The server has no rule for '{name[..Math.Min(name.Length, 100)]}'");
}
