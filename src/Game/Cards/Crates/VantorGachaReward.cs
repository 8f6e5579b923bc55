using Tessaro.Engine;

namespace Vantor;

public delegate void GachaReceivedHandler(RewardResult[] results, RewardResult bonus);

/// <summary>
/// A player's crate. The game server rolls what it pays; the player's bag of results is asked for in time, and a draw
/// that finds it empty waits for the next one.
/// </summary>
public class VantorGachaReward(
    VantorGachaRewardData data,
    IActionManager actionManager,
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorEconomy economy,
    VantorRewardManager rewardManager,
    IBackendManager backendManager
) : GachaReward(data, actionManager), IVantorReward
{
    /// <summary>
    /// When the server has refused this many times in a row, the game asks for a new bag only when a crate is drawn.
    /// </summary>
    private const int MostRefusals = 3;

    private readonly IActionManager actionManager = actionManager;
    private readonly VantorGachaRewardData data = data;
    private readonly HashSet<string> newCardsDrawn = [];
    private Action<bool>? onRequestAnswered;
    private BackendActionManager? awaitedQueue;
    private int refusals;

    public event GachaReceivedHandler? onOpenedGacha;

    public event Action<long>? onOpenTimerGacha;

    /// <summary>A claim waits for the server's results.</summary>
    protected bool IsWaitingToOpen { get; private set; }

    public override void Claim() => Claim(null);

    /// <param name="onRewardsPayout">receives the payout</param>
    /// <param name="timestamp">not needed: the server has rolled the results</param>
    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp)
    {
        Log.Warning("[VantorGachaReward] Gacha rewards do not need a randomKey as the backend will supply values");
        Claim(onRewardsPayout);
    }

    /// <summary>Opens the crate. Without results it stays closed, and the payout is empty.</summary>
    public virtual void Claim(RewardPayoutHandler? onRewardsPayout)
    {
        IsWaitingToOpen = true;
        DrawWithLoader(true, 1, results =>
        {
            IsWaitingToOpen = false;
            if (results is not null)
                Open(results, onRewardsPayout);
            else
                onRewardsPayout?.Invoke([]);
        });
    }

    /// <summary>
    /// Draws one result for each slot. Slots that have nothing for the player pay nothing. If the server has sent no bag, there
    /// are no results, and the caller must not take what the crate costs.
    /// </summary>
    /// <param name="followsIncome">amounts may grow with the player's income</param>
    /// <param name="mostRequests">how often the draw may ask the server for a new bag</param>
    /// <param name="onDrawn">called once, at once where the bag holds enough</param>
    public void Draw(bool followsIncome, int mostRequests, Action<RewardResult[]?> onDrawn)
    {
        if (data.diceBag is not null)
            FillGaps(Pop(default, followsIncome)!, followsIncome, mostRequests, Finish);
        else if (mostRequests > 0)
            RequestNewDiceBag(arrived => Draw(followsIncome, arrived ? mostRequests - 1 : 0, onDrawn));
        else
            onDrawn(null);

        void Finish(RewardResult[]? results)
        {
            newCardsDrawn.UnionWith((results ?? []).Select(result => result.currencyId).Where(IsLockedCard));
            onDrawn(results is null ? null : Array.FindAll(results, result => result.IsValidReward()));
        }
    }

    /// <summary>A draw that the player has asked for. The loading indicator shows if it has to wait for the server.</summary>
    /// <inheritdoc cref="Draw"/>
    public void DrawWithLoader(bool followsIncome, int mostRequests, Action<RewardResult[]?> onDrawn)
    {
        var (isDrawn, showsLoader) = (false, false);
        Draw(followsIncome, mostRequests, results =>
        {
            isDrawn = true;
            if (showsLoader)
                rewardManager.HideRewardLoader(isGachaBeingClaimed: true);
            onDrawn(results);
        });

        showsLoader = !isDrawn;
        if (showsLoader)
            rewardManager.ShowRewardLoader(isGachaBeingClaimed: true);
    }

    /// <summary>
    /// The cards among these results that the player lacked when they were drawn. Later it can't be told any more.
    /// Each card is given only once.
    /// </summary>
    public List<string> TakeNewCards(RewardResult[] results) =>
        [.. results.Select(result => result.currencyId).Where(newCardsDrawn.Remove)];

    /// <summary>
    /// From now on, the crate's record gets its bags of results for this player. The first is requested at once.
    /// </summary>
    public void ServeRecord()
    {
        data.NewBagRequired = RequestNewBagOnResponse;
        data.ForceRequestNewDicebag = RequestNewDiceBag;
        RequestNewDiceBag();
    }

    /// <summary>The server may hear of what the last season's crate has paid only after the first request of this one.</summary>
    public void GoOnFrom(VantorGachaReward lastSeasons) => data.Drawn = lastSeasons.data.Drawn;

    public void RequestNewDiceBag() => RequestNewDiceBag(null);

    /// <summary>Asks for a new bag as soon as the server knows of the draw that emptied the old one.</summary>
    public void RequestNewBagOnResponse()
    {
        if (awaitedQueue is not null || actionManager is not BackendActionManager queue)
            return;

        awaitedQueue = queue;
        queue.onResponsesProcessed += HandleResponse;
    }

    /// <summary>For a crate that goes with its season or with the whole content.</summary>
    public void StopAwaitingResponse()
    {
        awaitedQueue?.onResponsesProcessed -= HandleResponse;
        awaitedQueue = null;
    }

    private void HandleResponse(List<IBackendAction> actions)
    {
        StopAwaitingResponse();
        if (rewardManager.content is not { currentSeason: null }) // the next season asks for all bags when it begins
            RequestNewDiceBag();
    }

    private void RequestNewDiceBag(Action<bool>? onAnswered)
    {
        var isUnderWay = onRequestAnswered is not null;
        onRequestAnswered += onAnswered ?? (_ => { });
        if (isUnderWay)
            return;

        var fields = new Dictionary<string, string> { ["rewardId"] = data.id };
        if (rewardManager.content is { currentEpisode: { } episode } content)
        {
            fields["episodeId"] = episode.seasonData.id;
            fields["contentId"] = content.contentData.id;
        }

        foreach (var id in fields.Values)
            Log.Info($"#Reward# {id}");
        fields["drawn"] = $"{data.Drawn}";

        backendManager.MakeServiceCallAsync(
            "gacha/getDiceBag",
            fields,
            reply => Answer(data.RefillDiceBag(reply)),
            HandleFailure
        );
    }

    private void HandleFailure(BackendResponseError error, string message)
    {
        Log.Error($"Bad DiceBag Request: message: {message} error: {error}");

        Answer(false);
    }

    private void Answer(bool arrived)
    {
        refusals = arrived ? 0 : refusals + 1;
        if (refusals is > 0 and < MostRefusals)
            RequestNewBagOnResponse(); // the connection works again by then

        var waiting = onRequestAnswered;
        onRequestAnswered = null;
        waiting?.Invoke(arrived);
    }

    private void FillGaps(RewardResult[] results, bool followsIncome, int requestsLeft, Action<RewardResult[]?> onFilled)
    {
        if (requestsLeft == 0 || Array.TrueForAll(results, result => result.IsValidReward()))
        {
            onFilled(results);
            return;
        }

        RequestNewDiceBag(arrived =>
        {
            if (arrived)
                FillGaps(Array.ConvertAll(results, Again), followsIncome, requestsLeft - 1, onFilled);
            else
                onFilled(Array.Exists(results, result => result.IsValidReward()) ? results : null);
        });

        RewardResult Again(RewardResult result) =>
            !result.IsValidReward() && Pop(result, followsIncome) is [var other] ? other : result;
    }

    private RewardResult[]? Pop(RewardResult slot, bool followsIncome) =>
        data.GetRewardResults(
            timerService.GetUnixTimeStampInMilliseconds(),
            rewardManager,
            currencyManager,
            followsIncome ? rewardManager.Income : default,
            slot
        );

    private bool IsLockedCard(string id) => currencyManager.IsVantorCurrency(id) && !currencyManager.IsUnlocked(id);

    private void Open(RewardResult[] results, RewardPayoutHandler? onRewardsPayout)
    {
        var action = new OpenVantorGachaAction(
            currencyManager,
            timerService,
            this,
            economy,
            rewardManager.content?.currentSeason,
            results
        );
        action.onOpenGacha += payload =>
        {
            onOpenedGacha?.Invoke(results, payload.bonusReward);
            onRewardsPayout?.Invoke(results);
        };
        action.onOpenTimerGacha += timestamp => onOpenTimerGacha?.Invoke(timestamp);
        actionManager.QueueAction(action);
    }
}

public class GachaReward(GachaRewardData data, IActionManager actionManager) : IGacha
{
    public IRewardData rewardData => data;

    public IGachaData gachaData => data;

    public virtual void Claim() => actionManager.QueueAction(new OpenGachaAction());
}

/// <summary>A crate: it pays one of the items of each slot.</summary>
[GuidReferenceable(typeof(IRewardData))]
[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class GachaRewardData : IGachaData
{
    public GachaRewardData()
        : this("", [], false) { }

    public GachaRewardData(string id, GachaSlot[] gachaSlots, bool isContentSpecific)
    {
        this.id = id;
        this.gachaSlots = gachaSlots;
        this.isContentSpecific = isContentSpecific;
    }

    public GachaRewardData(GachaRewardData other)
        : this(NewId.Text(), other.gachaSlots, other.isContentSpecific) { }

    [field: CSVDataProviderProperty("Reward"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public GachaSlot[] gachaSlots { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public bool isContentSpecific { get; }

    public static GachaRewardData Create() => new(new GachaRewardData());

    public ISavedData CreateSavedData() => throw new NotImplementedException("A crate has no saved state.");

    public virtual IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    ) => new GachaReward(this, actionManager);
}
