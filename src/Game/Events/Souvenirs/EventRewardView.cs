using System.Collections;
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The yard in which every card that can be won at the fair has its souvenir.</summary>
public sealed class EventRewardView : HideableView
{
    private const float LargestParallax = 30;

    [Authored, Layer]
    private int backgroundLayer;

    [Authored, Layer]
    private int hudLayer;

    /// <summary>Slot i holds entry i of the view data's props.</summary>
    [Authored]
    private RewardSlotLayer[] rewardSlotLayers = [];

    [Authored]
    private Transform scrollAnchorPos = null!;

    [Authored]
    private Transform backgroundContainer = null!;

    [Authored]
    private SceneObject overlayContainer = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label unlockLabel = null!;

    /// <summary>The share of the scrolled way by which the sky stays behind.</summary>
    [Authored]
    private float parallaxBackgroundSpeed = 0.1f;

    private readonly Dictionary<int, EventRewardPropView> visiblePropViews = [];
    private ScreenServices services = null!;
    private EventRewardViewData viewData = null!;
    private CustomScroller scroller = null!;
    private Lifetime? cardUnlockWait;

    private IEnumerable<(int Slot, EventRewardPropViewData Prop)> Props =>
        viewData.eventRewardsPropsViewData().Take(rewardSlotLayers.Length).Index();

    /// <param name="isUnlocked">False shows a guard in front of an empty yard.</param>
    public void Init(EventRewardViewData viewData, CustomScroller scroller, bool isUnlocked, ScreenServices services)
    {
        (this.viewData, this.scroller, this.services) = (viewData, scroller, services);
        (titleLabel.Text, unlockLabel.Text) = (viewData.localizedTitle, viewData.localizedUnlock);
        overlayContainer.IsActiveSelf = !isUnlocked;
        lifetime.Layer(services.layerManager, this, backgroundLayer, hudLayer);
        lifetime.Follow(scroller, nameof(scroller.onMoved), ShiftBackground);
        if (!isUnlocked)
            return;

        FollowCards();
        UpdatePropViews(episodeStart: true);
    }

    private void FollowCards()
    {
        foreach (
            var prop in Props
                .Select(entry => entry.Prop)
                .Where(prop => prop.CurrencyId().Length > 0)
                .DistinctBy(prop => prop.CurrencyId())
        )
        {
            if (CardOf(prop) is not { } card)
                Log.Info(
                    $"Event reward currency: Currency{prop.CurrencyId()} was not found, will not be possible to display reward"
                );
            else if (!card.isUnlocked)
                lifetime.WhenUnlocked(services.currencyManager, card, HandleCardUnlocked);
        }
    }

    private VantorCurrency? CardOf(EventRewardPropViewData prop) =>
        services.currencyManager.FindCard($"Currency{prop.CurrencyId()}");

    /// <summary>The souvenir comes after the card itself and its effects, when the player can see the yard.</summary>
    private void HandleCardUnlocked()
    {
        var screens = services.screenController;
        cardUnlockWait?.End();
        cardUnlockWait = lifetime.Nested();
        cardUnlockWait.Run(Wait());

        IEnumerator Wait()
        {
            yield return null;
            yield return new Until(() => screens.currentScreen == ScreenId.Scheme && screens.isCalm);
            UpdatePropViews(episodeStart: false);
        }
    }

    /// <param name="episodeStart">What is won already stands there without a show.</param>
    private void UpdatePropViews(bool episodeStart)
    {
        var toScroll = scroller;
        foreach (var (slot, data) in Props)
        {
            var belongs = data.ShowAlways() || (CardOf(data) is { } card && card.isUnlocked != data.HideOnCurrencyAwarded());
            if (!belongs && visiblePropViews.Remove(slot, out var gone))
                services.viewManager.Remove(gone);
            if (!belongs || visiblePropViews.ContainsKey(slot))
                continue;

            var prop = AddProp(slot, data);
            if (episodeStart)
                continue;

            prop.Object.IsActiveSelf = false;
            services.presentationManager.InitEventRewardUnlockPresentation(prop, scrollAnchorPos, toScroll);
            toScroll = null; // the others find the yard in sight
        }
    }

    private EventRewardPropView AddProp(int slot, EventRewardPropViewData data)
    {
        var place = rewardSlotLayers[slot];
        var prop = visiblePropViews[slot] = lifetime.AddView<EventRewardPropView>(services.viewManager, data, place.rewardSlot);
        prop.lifetime.Layer(services.layerManager, prop.layerableElements, place.sortingLayer);
        return prop;
    }

    private void ShiftBackground()
    {
        var scrolled =
            (Transform.WorldBounds.Top - scroller.Transform.WorldBounds.Top) / Transform.WorldBounds.Height * Transform.Size.Y;
        backgroundContainer.Offset = new Vector2(0, -Math.Clamp(scrolled * parallaxBackgroundSpeed, 0, LargestParallax));
    }
}

[Authored]
public sealed class EventRewardViewData : ViewDataTemplate
{
    [Authored("prop")]
    private List<EventRewardPropViewData> eventRewardPropsViewData = [];

    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;

    [Authored("unlockLocId")]
    public LocalizableString localizedUnlock { get; private set; } = null!;

    public IReadOnlyList<EventRewardPropViewData> eventRewardsPropsViewData() => eventRewardPropsViewData;
}

/// <summary>Where a prop won in an event stands, and on which layer.</summary>
[Authored]
public sealed class RewardSlotLayer
{
    [Authored]
    public Transform rewardSlot { get; private set; } = null!;

    [Authored, Layer]
    public int sortingLayer { get; private set; }
}
