using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Lets rewards fly from where they were earned to their numbers. Until a reward arrives, its number doesn't show it.
/// </summary>
public sealed class RewardAnimationManager
{
    private const string TYPE_CARD_ID_HELPER = "card_placeholder_id";
    private const float DELAY_FACTOR = 0.3f;

    private readonly Dictionary<string, ObjectTemplate> animationViewCache = [];
    private readonly Dictionary<string, RewardAnimationView> activeSequences = [];
    private readonly Dictionary<string, IAnimatedRewardTarget> rewardAnimationTargetMap = [];
    private ScreenServices? services;
    private IGachaOpenAnimationManager? gachaOpenAnimationManager;
    private RewardAnimationViewContainer? animationViewContainer;

    /// <summary>The number of rewards that fly now.</summary>
    public int activeSequenceCount => activeSequences.Count;

    private ScreenServices Services => services ?? throw new InvalidOperationException("RewardAnimationManager isn't connected.");

    private CurrencyUpdateProvider Amounts => Services.currencyManager.CurrencyProvider;

    private static ObjectPool Pool => Stage.Current.Get<ObjectPool>();

    /// <param name="services">Who makes, layers and sounds the flights.</param>
    /// <param name="gachaOpenAnimationManager">None as long as no crate is opened on screen.</param>
    public void Connect(ScreenServices services, IGachaOpenAnimationManager? gachaOpenAnimationManager)
    {
        Cleanup();
        (this.services, this.gachaOpenAnimationManager) = (services, gachaOpenAnimationManager);
        services.viewManager.Add<RewardAnimationViewContainer>(
            services.viewDataManager.Get<RewardAnimationViewContainerData>(),
            container => animationViewContainer = container
        );
        foreach (var viewData in services.viewDataManager.GetAll<RewardAnimationViewData>(_ => true))
            PreloadAnimationViews(viewData);
    }

    /// <summary>Targets stay until their owners take them back.</summary>
    public void Cleanup()
    {
        CleanAllSequences();
        animationViewCache.Clear();
        if (animationViewContainer is { } container)
            Services.viewManager.Remove(container);
        (animationViewContainer, services, gachaOpenAnimationManager) = (null, null, null);
    }

    /// <param name="targetKey">A currency's id, or the name of a kind of cards.</param>
    /// <param name="target">Whoever has registered first stays.</param>
    public void SubscribeElementTarget(string targetKey, IAnimatedRewardTarget? target)
    {
        if (target is not null)
            rewardAnimationTargetMap.TryAdd(targetKey, target);
    }

    /// <summary>For all kinds of cards that the screen shows.</summary>
    public void SubscribeElementTarget(ScreenId screenId, IAnimatedRewardTarget? target)
    {
        foreach (var type in screenId.AssociatedCurrencyTypes())
            SubscribeElementTarget(type.ToString(), target);
    }

    public void UnsubscribeElementTarget(string targetKey) => rewardAnimationTargetMap.Remove(targetKey);

    public void UnsubscribeElementTarget(ScreenId screenId)
    {
        foreach (var type in screenId.AssociatedCurrencyTypes())
            UnsubscribeElementTarget(type.ToString());
    }

    /// <param name="rewards">What was earned, before or while it is paid.</param>
    /// <param name="origin">Where it was earned.</param>
    /// <param name="delayBetweenSequences">One after the other instead of all at once.</param>
    public void AnimateRewardsCollect(RewardResult[] rewards, Transform origin, bool delayBetweenSequences)
    {
        for (var i = 0; i < rewards.Length; i++)
            TryAnimate(rewards[i], origin, delayBetweenSequences ? i * DELAY_FACTOR : 0);
    }

    public void AnimateGachaCollect(
        string rewardId,
        RewardResult[] rewardResultList,
        RewardResult rewardResultBonus,
        bool hasSummaryView,
        Action? onComplete
    ) => gachaOpenAnimationManager?.OpenGacha(rewardId, rewardResultList, rewardResultBonus, hasSummaryView, onComplete);

    /// <returns>The flight's id; null where the reward has nowhere to fly to, and simply shows.</returns>
    public string? GenerateAnimationSequence(RewardResult reward, Transform origin, float delay)
    {
        if (!rewardAnimationTargetMap.TryGetValue(TargetKeyOf(reward.currencyId), out var target))
        {
            Debug.LogError($"No target found for currency {reward.currencyId}");
            return null;
        }

        var view = Spawn(reward.currencyId, origin);
        var sequenceId = CacheCurrencyModifierEvent(reward);
        view.Initialize(sequenceId, reward.currencyId, origin, target, Services.audioController);
        view.onFinishedEvent += RemoveSequence;
        view.onTargetReachedEvent += RemoveCurrencyModifierEvent;
        activeSequences.Add(sequenceId, view);
        view.StartSequence(delay);
        return sequenceId;
    }

    /// <summary>Holds a reward's amount back before there is a flight for it.</summary>
    public string CacheCurrencyModifierEvent(RewardResult reward) =>
        Amounts.AddCurrencyModifierEvent(reward.currencyId, reward.amount);

    /// <summary>From now on a later flight of the same reward releases it.</summary>
    public void RemoveCachedCurrencyModifierEvent(RewardResult reward, string eventId) =>
        Amounts.RemoveCurrencyModifierEventWithoutSynchronizing(reward.currencyId, eventId);

    public void RemoveCurrencyModifierEvent(string currencyId, string modId) =>
        Amounts.RemoveCurrencyModifierEvent(currencyId, modId);

    public void RemoveCurrencyModifierEvent(string sequenceId)
    {
        if (activeSequences.TryGetValue(sequenceId, out var view))
            RemoveCurrencyModifierEvent(view.TypeId, view.SequenceId);
    }

    /// <summary>Ends a flight; whatever it still holds back shows now.</summary>
    public void RemoveSequence(string sequenceId)
    {
        if (!activeSequences.Remove(sequenceId, out var view))
            return;

        RemoveCurrencyModifierEvent(view.TypeId, sequenceId); // first: whoever hears of the amount may start a flight, but not with this view
        Services.layerManager.Remove(view.layerableElements);
        view.Cleanup();
        Pool.Despawn(view.Object);
    }

    public void CleanAllSequences()
    {
        foreach (var sequenceId in activeSequences.Keys.ToArray())
            RemoveSequence(sequenceId);
    }

    public RewardAnimationView? GetSequence(string id)
    {
        if (activeSequences.TryGetValue(id, out var view))
            return view;

        Debug.LogError($"No active sequence with Id {id}");
        return null;
    }

    /// <summary>Rewards are paid after this: a flight that can't be shown must not cost them.</summary>
    private void TryAnimate(RewardResult reward, Transform origin, float delay)
    {
        try
        {
            GenerateAnimationSequence(reward, origin, delay);
        }
        catch (InvalidOperationException exception)
        {
            Debug.LogException(exception);
        }
    }

    private bool IsCard(string currencyId) => Services.currencyManager.IsVantorCurrency(currencyId);

    private string TargetKeyOf(string currencyId) =>
        IsCard(currencyId) ? Services.currencyManager.GetVantorCurrency(currencyId).currencyType.ToString() : currencyId;

    private Picture? IconOf(string currencyId) =>
        IsCard(currencyId)
            ? Services
                .viewDataManager.GetOrCreate<CardViewData, VantorCurrencyData>(currencyId, overrideInEvent: true)
                .spriteSmall
            : Services
                .viewDataManager.GetOrCreate<CurrencyViewData, VantorSimpleCurrencyData>(currencyId, overrideInEvent: true)
                .sprite;

    private void PreloadAnimationViews(RewardAnimationViewData viewData)
    {
        if (viewData.GetAssetReference().asset is not { } template)
            return;

        animationViewCache.Add(viewData.id.Length == 0 || IsCard(viewData.id) ? TYPE_CARD_ID_HELPER : viewData.id, template);
        Pool.Warm(template, viewData.ready);
    }

    private RewardAnimationView Spawn(string currencyId, Transform origin)
    {
        if (!animationViewCache.TryGetValue(IsCard(currencyId) ? TYPE_CARD_ID_HELPER : currencyId, out var template))
            throw new InvalidOperationException($"No animated reward found for currency type {currencyId}");

        var view = Pool.Spawn(template, origin.Position, animationViewContainer!.Object).Get<RewardAnimationView>()!;
        (view as SingleClipRewardAnimationView)?.SetCurrencyIcon(IconOf(currencyId));
        Services.layerManager.Add(view.layerableElements, animationViewContainer.RewardFloaterLayer);
        return view;
    }
}
