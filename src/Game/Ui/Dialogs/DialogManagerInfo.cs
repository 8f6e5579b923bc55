namespace Vantor;

/// <summary>The lists are those of the manager itself, oldest first.</summary>
public readonly record struct DialogManagerInfo(
    IReadOnlyList<IDialog> stackedDialogs,
    IReadOnlyList<IDialog> freeFloatingDialogs,
    IReadOnlyList<IDialog> underlayHistory,
    bool underlayIsVisible,
    bool inputIsBlocked
);
