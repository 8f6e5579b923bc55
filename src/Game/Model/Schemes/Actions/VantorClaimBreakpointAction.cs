/*
 * Claims one breakpoint of a scheme: Do finds the breakpoint, picks a seed, has the breakpoint pay
 * out and announces the level. The payout comes back through a callback into ExposePayout, which
 * tells the response handler and passes the results to Payouts.Credit. Results drawn beforehand
 * have to be set with UpdateDicebagRewardResults before Do, which reads them.
 */
namespace Vantor;

/// <summary>Pays the reward of a breakpoint that a scheme has reached.</summary>
public struct VantorClaimBreakpointAction : IBackendAction
{
    public string businessId;
    public long timestamp;
    public int breakpointLevel;
    /// <summary>
    /// The dictionary is a reference, so copies of the struct share it and see entries added
    /// through any one of them.
    /// </summary>
    public Dictionary<string, CurrencyAnalyticsData> rewards;

    private readonly IBusiness business;
    private readonly ICurrencyManager currencyManager;
    private readonly IRewardManager rewardManager;
    private ClaimBreakpointResponseHandler? responseHandler;
    private RewardResult[]? rewardResults;

    public VantorClaimBreakpointAction(
        ITimerService timerService,
        IBusiness business,
        int newLevel,
        ICurrencyManager currencyManager,
        IRewardManager rewardManager,
        ClaimBreakpointResponseHandler? responseHandler
    )
    {
        businessId = business.businessData.id;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        breakpointLevel = newLevel;
        rewards = [];
        this.business = business;
        this.currencyManager = currencyManager;
        this.rewardManager = rewardManager;
        this.responseHandler = responseHandler;
    }

    public readonly bool requiresResponse => false;

    /// <summary>
    /// Levels count from 1 and the sequence from 0, so level 3 reads entry 2. The result is null if
    /// there is no such breakpoint or it is of another type.
    /// </summary>
    private readonly VantorBreakpoint? Breakpoint =>
        business.breakpointSequence.GetBreakpoint(breakpointLevel - 1) as VantorBreakpoint;

    /// <summary>Sets what was drawn from the breakpoint's crate.</summary>
    public void UpdateDicebagRewardResults(RewardResult[]? rewardResults) =>
        this.rewardResults = rewardResults ?? this.rewardResults;

    public readonly VantorGachaRewardData? GetGachaData() => Breakpoint?.GetGachaData();

    public readonly void Do()
    {
        var breakpoint = Breakpoint
            ?? throw new NotSupportedException($"{nameof(VantorClaimBreakpointAction)} does not support Non-VantorBreakpoints");
        var reward = rewardResults is null ? rewardManager.GetReward(breakpoint.breakpointData.rewardId) : null;
        var payer = this; // a crate may answer some frames later, when the queue has long sent its own copy
        // For scheme "a" and level 3 the key is "a 3", so the levels of a scheme have different
        // keys. Without a VantorRewardManager the timestamp is the seed.
        var seed = (rewardManager as VantorRewardManager)?.SeedOf($"{businessId} {breakpointLevel}", timestamp) ?? timestamp;
        breakpoint.ClaimReward(results => payer.ExposePayout(results, reward), seed, currencyManager, rewardResults);
        business.FireBreakpointLevel();
    }

    public readonly void HandleRemoteResponse(System.Text.Json.JsonElement response) =>
        throw new NotSupportedException("[VantorClaimBreakpointAction] Does not use backend response until random is updated");

    /// <summary>Reports the payout once, if there is a handler.</summary>
    /// <param name="reward">what reported the payout; none for results that were drawn before</param>
    private void ExposePayout(RewardResult[] rewardsPayout, IReward? reward)
    {
        if (this.responseHandler is not { } responseHandler)
            return;

        // Cleared before the call, so that a handler that sets off the callback again finds
        // nothing left to report.
        this.responseHandler = null;
        responseHandler(new ClaimBreakpointResponsePayload { rewards = rewardsPayout });
        Payouts.Credit(currencyManager, reward, rewardsPayout, rewards);
    }
}
