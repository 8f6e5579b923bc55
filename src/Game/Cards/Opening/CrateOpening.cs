namespace Vantor;

/// <summary>What a crate has paid. Its opening on screen only shows it.</summary>
public sealed record CrateOpening(
    string RewardId,
    RewardResult[] Results,
    RewardResult Bonus,
    bool HasSummaryView,
    GachaOpenSource Source
);

public enum GachaOpenSource
{
    Goal,
    Store,
    TimerGacha,
}
