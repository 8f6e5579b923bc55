namespace Vantor;

/// <summary>One line of what a reward pays.</summary>
public struct RewardResult(
    string currencyId,
    double amount,
    int slotRef,
    bool isDynamic,
    bool allowAsRandomReward,
    double secondsOfPayout
)
{
    /// <summary>The currency id of a crate slot that had nothing to pay.</summary>
    public const string NO_REWARD_PLACEHOLDER = "NO_REWARD_PLACEHOLDER";

    public static readonly RewardResult none = new("", 0);

    public string currencyId = currencyId;
    public double amount = amount;

    /// <summary>The amount is still to be worked out from the income.</summary>
    public bool isDynamic = isDynamic;

    /// <summary>The line may be paid although its card is locked.</summary>
    public bool allowAsRandomReward = allowAsRandomReward;

    public double secondsOfPayout = secondsOfPayout;

    /// <summary>The crate slot that the line came from; -1 when none.</summary>
    public int slotRef = slotRef;

    public RewardResult(string currencyId, double amount)
        : this(currencyId, amount, -1, false, false, 0) { }

    public readonly bool IsValidReward() => currencyId != NO_REWARD_PLACEHOLDER;
}
