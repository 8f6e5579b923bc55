using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Owns the offers: begins them at their triggers, and ends them when their time is up or they are sold out.</summary>
public sealed partial class OfferManager : IFixedUpdateable
{
    public const float OFFER_CHECK_INTERVAL = 1;

    private readonly List<BaseOffer> enabled = [];
    private IActionManager actionManager = null!;
    private IGlobalUpdateManager globalUpdateManager = null!;
    private ScreenController screenController = null!;
    private float timer;

    public event Action<BaseOffer>? onOfferEnabled;

    public event Action<BaseOffer>? onOfferDisabled;

    public IReadOnlyList<BaseOffer> offers { get; private set; } = [];

    /// <summary>A copy, in the order in which they began.</summary>
    public IReadOnlyList<BaseOffer> enabledOffers => [.. enabled];

    /// <summary>Null until a season has been loaded.</summary>
    public VantorContent? content { get; private set; }

    /// <summary>Ends with the season whose offers are running.</summary>
    public Lifetime season { get; private set; } = new();

    /// <summary>Null if offers needn't mind what the player has.</summary>
    public VantorCurrencyManager? cards { get; set; }

    public ITimerService timerService { get; private set; } = null!;

    public IDataManager dataManager { get; private set; } = null!;

    private VantorContentSavedData Saved => content!.vantorContentSavedData;

    /// <param name="userData">Not needed: the content has the offers' saved states.</param>
    public void Load(
        IActionManager actionManager,
        IDataManager dataManager,
        IUserData? userData,
        ITimerService timerService,
        IGlobalUpdateManager globalUpdateManager,
        Action<OfferManager> onLoadCallback
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(
            actionManager,
            dataManager,
            timerService,
            globalUpdateManager,
            onLoadCallback
        );
        (this.actionManager, this.dataManager, this.timerService) = (actionManager, dataManager, timerService);
        (this.globalUpdateManager, content) = (globalUpdateManager, null);
        var records = dataManager
            .GetAllData<NonPremiumOfferData>()
            .Where(record => record.isActive)
            .Concat<BaseOfferData>(dataManager.GetAllData<PremiumOfferData>());
        offers = [.. records.Select(record => BaseOffer.Create(record, this))];
        onLoadCallback(this);
    }

    /// <summary>Call it before the first season is loaded: new offers pop up on these screens.</summary>
    public void SetScreenController(ScreenController screenController) => this.screenController = screenController;

    public void HandleSeasonLoaded(VantorContent content)
    {
        Cleanup();
        this.content = content;
        RestoreSavedOffers();
        if (content.currentEpisode is { } episode)
        {
            foreach (var offer in offers)
                FollowTriggers(offer, episode);
            FollowDisplays(episode); // after the triggers, so that an offer can pop up at the event that began it
        }

        globalUpdateManager.AddToFixedUpdate(this);
        season.OnEnd(() => globalUpdateManager.RemoveFromFixedUpdate(this));
        EvaluateAllOffers();
    }

    /// <summary>The saved states stay: the next season restores the offers from them.</summary>
    public void Cleanup()
    {
        enabled.Clear();
        queuedOfferDisplays.Clear();
        season.End();
        season = new Lifetime();
    }

    public bool IsRunning(BaseOffer offer) => enabled.Contains(offer);

    public BaseOffer? GetOffer(string offerId) => offers.FirstOrDefault(offer => offer.offerData.id == offerId);

    /// <summary>Running offers are left alone, or each start of the game would wind their countdowns up again.</summary>
    public void EvaluateAllOffers()
    {
        foreach (var offer in offers.Except(enabledOffers))
            offer.Evaluate();
    }

    public void EnableOffer(BaseOffer offer) => Enable(offer, new ActivateOfferAction(timerService, Saved, offer.offerData));

    /// <summary>Begins the offer whatever its conditions say, and shows it at once if it belongs on the current screen.</summary>
    public void EnableOfferCheat(BaseOffer offer)
    {
        Enable(offer, new ActivateOfferCheatAction(timerService, Saved, offer.offerData));
        HandleScreenSwitched(screenController.currentScreen);
    }

    public void DisableOffer(BaseOffer offer)
    {
        if (!enabled.Remove(offer))
        {
            Log.Info("Tried to disable an offer that was not enabled.");
            return;
        }

        actionManager.QueueAction(new DeactivateOfferAction(timerService, Saved, offer.offerData));
        Log.Info($"<b><color=red>Disabling offer</color></b>: {offer.offerData.id}");
        onOfferDisabled?.Invoke(offer);
        RemoveDisplay(offer);
        VantorPlayerPrefs.SetOfferViewed(offer.offerData.id, false);
    }

    public void CheckEnabledOffers()
    {
        // When one offer ends, a subscriber may check the others, and so end some of them during this loop.
        for (var i = enabled.Count - 1; i >= 0; i = Math.Min(i, enabled.Count) - 1)
        {
            if (!enabled[i].IsStillValid())
                DisableOffer(enabled[i]);
        }
    }

    public void DoFixedUpdate(float fixedDeltaTime)
    {
        timer += fixedDeltaTime;
        if (timer <= OFFER_CHECK_INTERVAL)
            return;

        timer = 0;
        CheckEnabledOffers();
    }

    private void Enable(BaseOffer offer, IAction activation)
    {
        if (enabled.Contains(offer))
        {
            Log.Info("Tried to enabled an offer that was already enabled.");
            return;
        }

        actionManager.QueueAction(activation);
        offer.LoadSavedData();
        VantorPlayerPrefs.SetOfferViewed(offer.offerData.id, false);
        Announce(offer);
    }

    private void Announce(BaseOffer offer)
    {
        enabled.Add(offer);
        onOfferEnabled?.Invoke(offer);
        if (!VantorPlayerPrefs.GetOfferViewed(offer.offerData.id) && !queuedOfferDisplays.Contains(offer))
            queuedOfferDisplays.Add(offer);
    }

    private void RestoreSavedOffers()
    {
        foreach (var saved in Saved.offerSavedDatas.ToArray())
        {
            if (GetOffer(saved.productId) is not { offerData.isActive: true } offer)
                continue;

            offer.LoadSavedData();
            if (saved.markForDeletion)
                continue;

            if (offer.IsStillValid())
            {
                Announce(offer);
                continue;
            }

            enabled.Add(offer);
            DisableOffer(offer); // it ran out while the game was closed, which isn't recorded yet
        }
    }

    /// <summary>The other triggers are served by the evaluation at each season's load.</summary>
    private void FollowTriggers(BaseOffer offer, Episode episode)
    {
        var triggers = offer.offerData.triggers;
        if (triggers.Contains(OfferTrigger.EpisodeStart))
            season.Follow(episode, nameof(episode.onPlotpointsLoaded), offer.Evaluate);
        if (triggers.Contains(OfferTrigger.EpisodeComplete))
            season.Follow(content!, nameof(content.onAscensionStart), offer.Evaluate);
        if (triggers.Contains(OfferTrigger.GoalComplete))
            season.Follow(episode, nameof(episode.onClaimGoal), offer.Evaluate);
        if (triggers.Contains(OfferTrigger.BreakpointComplete))
            FollowBreakpoints(episode, offer.Evaluate);
    }

    private void FollowBreakpoints(Episode episode, Action handler)
    {
        foreach (var scheme in episode.businesses)
            season.Follow(scheme, nameof(scheme.onBreakpointLevel), handler);
    }
}

/// <summary>Records that an offer has begun.</summary>
public struct ActivateOfferAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.ActivateOffer(offer, timestamp);
}

/// <summary>Records that an offer has run out or is sold out.</summary>
public struct DeactivateOfferAction(ITimerService timerService, VantorContentSavedData contentSavedData, BaseOfferData offer)
    : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string offerId = offer.id;

    public readonly void Do() => contentSavedData.DeactivateOffer(offer, timestamp);
}
