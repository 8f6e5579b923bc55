namespace Vantor;

/// <summary>Pays the reward of a breakpoint that a scheme has reached.</summary>
public struct VantorClaimBreakpointAction : IBackendAction
{
    public string businessId;
    public long timestamp;
    public int breakpointLevel;
    public Dictionary<string, CurrencyAnalyticsData> rewards;

    private readonly IBusiness _business;
    private readonly ICurrencyManager _currencyManager;
    private ClaimBreakpointResponseHandler? _responseHandler;
    private RewardResult[]? _rewardResults;

    public VantorClaimBreakpointAction(
        ITimerService timerService, IBusiness business, int newLevel, ICurrencyManager currencyManager,
        IRewardManager rewardManager, ClaimBreakpointResponseHandler? responseHandler)
    {
        businessId = business.businessData.id;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        breakpointLevel = newLevel;
        rewards = [];
        _business = business;
        _currencyManager = currencyManager;
        _responseHandler = responseHandler;
    }

    public readonly bool requiresResponse => false;

    private readonly VantorBreakpoint? Breakpoint => _business.breakpointSequence.GetBreakpoint(breakpointLevel - 1) as VantorBreakpoint;

    /// <summary>What the breakpoint's crate was found to hold.</summary>
    public void UpdateDicebagRewardResults(RewardResult[]? rewardResults) => _rewardResults = rewardResults ?? _rewardResults;

    public readonly VantorGachaRewardData? GetGachaData() => Breakpoint?.GetGachaData();

    public readonly void Do()
    {
        var breakpoint = Breakpoint
            ?? throw new NotSupportedException($"{nameof(VantorClaimBreakpointAction)} does not support Non-VantorBreakpoints");
        var creditsItself = _rewardResults is null && breakpoint.Crate is not null;
        var payer = this; // a crate may answer some frames later, when the queue has long sent its own copy
        breakpoint.ClaimReward(results => payer.ExposePayout(results, creditsItself), timestamp, _currencyManager, _rewardResults);
        _business.FireBreakpointLevel();
    }

    public readonly void HandleRemoteResponse(System.Text.Json.JsonElement response) =>
        throw new NotSupportedException("[VantorClaimBreakpointAction] Does not use backend response until random is updated");

    /// <summary>Pays once, and only where somebody waits for it.</summary>
    private void ExposePayout(RewardResult[] rewardsPayout, bool isCredited)
    {
        if (_responseHandler is not { } responseHandler) return;

        _responseHandler = null;
        responseHandler(new ClaimBreakpointResponsePayload { rewards = rewardsPayout });
        if (!isCredited) TrackwellActionUtil.Credit(_currencyManager, rewardsPayout, rewards);
    }
}
