using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Flies rewards from their source to their counters. A counter doesn't include a reward until it has arrived.
/// </summary>
public sealed class RewardAnimationManager
{
    private const string TYPE_CARD_ID_HELPER = "card_placeholder_id";

    /// <summary>In world units. Rewards that start together lie side by side, all in the window.</summary>
    private const float Width = 1.1f;

    private const float DELAY_FACTOR = 0.3f;

    private readonly Dictionary<string, ObjectTemplate> animationViewCache = [];
    private readonly Dictionary<string, RewardAnimationView> activeSequences = [];
    private readonly Dictionary<string, IAnimatedRewardTarget> rewardAnimationTargetMap = [];
    private ScreenServices? services;
    private GachaOpenAnimationManager? gachaOpenAnimationManager;
    private RewardAnimationViewContainer? animationViewContainer;

    /// <summary>The number of rewards in flight.</summary>
    public int activeSequenceCount => activeSequences.Count;

    private ScreenServices Services => services ?? throw new InvalidOperationException("RewardAnimationManager isn't connected.");

    private CurrencyUpdateProvider Amounts => Services.currencyManager.CurrencyProvider;

    private static ObjectPool Pool => Stage.Current.Get<ObjectPool>();

    /// <param name="services">Makes the flights' views, layers them and plays their sounds.</param>
    /// <param name="gachaOpenAnimationManager">Null if crates aren't opened on screen.</param>
    public void Connect(ScreenServices services, GachaOpenAnimationManager? gachaOpenAnimationManager)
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

    /// <summary>Keeps the targets: their owners unsubscribe them.</summary>
    public void Cleanup()
    {
        CleanAllSequences();
        animationViewCache.Clear();
        if (animationViewContainer is { } container)
            Services.viewManager.Remove(container);
        (animationViewContainer, services, gachaOpenAnimationManager) = (null, null, null);
    }

    /// <param name="targetKey">A currency's id, or the name of a card type.</param>
    /// <param name="target">If the key already has a target, that one is kept.</param>
    public void SubscribeElementTarget(string targetKey, IAnimatedRewardTarget? target)
    {
        if (target is not null)
            rewardAnimationTargetMap.TryAdd(targetKey, target);
    }

    /// <summary>Registers the target for every card type that the screen shows.</summary>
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

    /// <param name="rewards">The rewards. Call this before or while they are paid.</param>
    /// <param name="origin">Where the flights start.</param>
    /// <param name="delayBetweenSequences">Starts the flights one after another instead of all at once.</param>
    public void AnimateRewardsCollect(RewardResult[] rewards, Transform origin, bool delayBetweenSequences)
    {
        var window = Stage.Current.Get<Screen>().View;
        var width = Math.Min(Width, 0.98f * window.Width / rewards.Length);
        var room = width * rewards.Length / 2;
        var start = Math.Clamp(origin.Position.X, window.Left + room, window.Right - room) - origin.Position.X - room;
        for (var i = 0; i < rewards.Length; i++)
        {
            var view = TryAnimate(rewards[i], origin, delayBetweenSequences ? i * DELAY_FACTOR : 0);
            if (!delayBetweenSequences)
                view?.Transform.Position += Vector3.UnitX * (start + width * (i + 0.5f));
        }
    }

    public void AnimateGachaCollect(
        string rewardId,
        RewardResult[] rewardResultList,
        RewardResult rewardResultBonus,
        bool hasSummaryView,
        Action? onComplete
    ) => gachaOpenAnimationManager?.OpenGacha(rewardId, rewardResultList, rewardResultBonus, hasSummaryView, onComplete);

    /// <returns>The flight's id, or null if the reward has no target. Then its amount shows at once.</returns>
    public string? GenerateAnimationSequence(RewardResult reward, Transform origin, float delay)
    {
        if (!rewardAnimationTargetMap.TryGetValue(TargetKeyOf(reward.currencyId), out var target))
        {
            Log.Error($"No target found for currency {reward.currencyId}");
            return null;
        }

        var view = Spawn(reward.currencyId, origin);
        var sequenceId = CacheCurrencyModifierEvent(reward);
        view.Initialize(sequenceId, reward.currencyId, origin, target, Services.audioController);
        view.ShowSum(reward.amount);
        view.onFinishedEvent += RemoveSequence;
        view.onTargetReachedEvent += RemoveCurrencyModifierEvent;
        activeSequences.Add(sequenceId, view);
        view.StartSequence(delay);
        return sequenceId;
    }

    /// <summary>Keeps a reward's amount out of its counter before its flight exists.</summary>
    public string CacheCurrencyModifierEvent(RewardResult reward) =>
        Amounts.AddCurrencyModifierEvent(reward.currencyId, reward.amount);

    /// <summary>After this, the next flight of the same reward releases the amount.</summary>
    public void RemoveCachedCurrencyModifierEvent(RewardResult reward, string eventId) =>
        Amounts.RemoveCurrencyModifierEventWithoutSynchronizing(reward.currencyId, eventId);

    public void RemoveCurrencyModifierEvent(string currencyId, string modId) =>
        Amounts.RemoveCurrencyModifierEvent(currencyId, modId);

    public void RemoveCurrencyModifierEvent(string sequenceId)
    {
        if (activeSequences.TryGetValue(sequenceId, out var view))
            RemoveCurrencyModifierEvent(view.TypeId, view.SequenceId);
    }

    /// <summary>Ends a flight. Any amount that it still holds back is shown now.</summary>
    public void RemoveSequence(string sequenceId)
    {
        if (!activeSequences.Remove(sequenceId, out var view))
            return;

        // This comes first: a subscriber may start a new flight, which must not reuse this view.
        RemoveCurrencyModifierEvent(view.TypeId, sequenceId);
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

        Log.Error($"No active sequence with Id {id}");
        return null;
    }

    /// <summary>Catches errors: the reward is paid after this call, and a failed flight must not prevent that.</summary>
    private RewardAnimationView? TryAnimate(RewardResult reward, Transform origin, float delay)
    {
        try
        {
            return GenerateAnimationSequence(reward, origin, delay) is { } id ? activeSequences[id] : null;
        }
        catch (InvalidOperationException exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    private bool IsCard(string currencyId) => Services.currencyManager.IsVantorCurrency(currencyId);

    private string TargetKeyOf(string currencyId) =>
        Services.currencyManager.FindCard(currencyId)?.currencyType.ToString() ?? currencyId;

    private Picture? IconOf(string currencyId) =>
        IsCard(currencyId)
            ? Services.viewDataManager.OfCard(currencyId).spriteSmall
            : Services.viewDataManager.OfCurrency(currencyId).sprite;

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
        if (Services.currencyManager.FindCard(currencyId) is { } card)
            (view as CardRewardAnimationView)?.SetFrame(Services.viewDataManager.OfRarity(card).miniCardPanelBGSprite);
        var startsInDialog = origin.Object.GetAbove<IDialog>() is not null;
        Services.layerManager.Add(
            view.layerableElements,
            startsInDialog ? animationViewContainer.DialogRewardLayer : animationViewContainer.RewardFloaterLayer
        );
        return view;
    }
}

/// <summary>The parent of all flying rewards.</summary>
public sealed class RewardAnimationViewContainer : ViewTemplate
{
    /// <summary>Above everything but dialogs.</summary>
    [Authored, Layer]
    public int RewardFloaterLayer { get; private set; }

    /// <summary>For rewards that come out of a dialog.</summary>
    [Authored, Layer]
    public int DialogRewardLayer { get; private set; }
}

[Authored]
public sealed class RewardAnimationViewContainerData : ViewDataTemplate;
