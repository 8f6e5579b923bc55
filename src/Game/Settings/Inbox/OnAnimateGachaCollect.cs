namespace Vantor;

/// <summary>Opens a crate on screen.</summary>
public delegate void OnAnimateGachaCollect(
    string rewardId,
    RewardResult[] results,
    RewardResult bonus,
    bool hasSummaryView,
    Action? onComplete
);
