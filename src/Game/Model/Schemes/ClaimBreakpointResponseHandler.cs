namespace Vantor;

public delegate void ClaimBreakpointResponseHandler(ClaimBreakpointResponsePayload payload);

public struct ClaimBreakpointResponsePayload
{
    public RewardResult[] rewards;
}
