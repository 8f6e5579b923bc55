namespace Vantor;

/// <summary>The lists are the manager's own, not copies. The oldest dialog comes first.</summary>
public readonly record struct DialogManagerInfo(
    IReadOnlyList<IDialog> stackedDialogs,
    IReadOnlyList<IDialog> freeFloatingDialogs,
    IReadOnlyList<IDialog> underlayHistory,
    bool underlayIsVisible,
    bool inputIsBlocked
);
