namespace Vantor;

public struct ClaimBreakpointResponsePayload
{
    public RewardResult[] rewards;

    /// <summary>The crate that held the rewards, if they came in one.</summary>
    public string? crateId;
}
