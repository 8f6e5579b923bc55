using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The season's schemes, one below the other, and arrows to those out of sight that need the player.</summary>
public sealed partial class SchemeStackView : LivingComponent, IView, IWheelHandler
{
    private const float RoomForMilestones = 106;
    private const float RoomForSeasonAndGoals = 164;

    private readonly List<SchemeContainerView> schemes = [];
    private NavBarView navBar = null!;
    private ScreenServices services = null!;
    private Arrow[] arrows = [];
    private bool isInitializing = true;
    private float windowTop;
    private float roomForHint;
    private float roomForBubbles;
    private bool isInEvent;
    private bool areGoalsShown = true;

    [Authored]
    private LayerableComponentSet _layerableNotificationButtons = new();

    [Authored, Layer]
    private int deviceFrameLayer;

    [Authored, Layer]
    private int hudElementsLayer;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    /// <summary>Where schemes can be seen. It may reach higher than the list, so that no empty strip lies above them.</summary>
    [Authored]
    private Transform window = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private TzoButton notificationArrowButtonUp = null!;

    [Authored]
    private TzoButton notificationArrowButtonDown = null!;

    public event Action? onBeginDrag;

    public SceneObject gameObject => Object;

    /// <summary>Where most schemes stand in a wide window.</summary>
    public SchemeSidesView sides { get; private set; } = null!;

    public ILayerable layerableNotificationButtons => _layerableNotificationButtons;

    /// <summary>Call this before the corral starts, because the corral darkens the colour it finds and restores it later.</summary>
    /// <remarks>The wall is mostly covered. Clearing the screen is free, while a picture costs a quarter of the frame.</remarks>
    public static void PaintWall(ScreenServices services) =>
        Stage.Current.Get<Screen>().Camera.Background = services
            .viewDataManager.TryGet<SharedTintViewData>()
            ?.tintSchemeBackground
            ?? services.viewDataManager.Get<SchemeStackViewData>().wall;

    public void Init(NavBarView navBar, ScreenServices services)
    {
        (this.navBar, this.services) = (navBar, services);
        sides = lifetime.AddView<SchemeSidesView>(services);
        windowTop = window.OffsetMax.Y;
        arrows =
        [
            new(notificationArrowButtonUp, RelativePosition.Top),
            new(notificationArrowButtonDown, RelativePosition.Bottom),
        ];
        foreach (var arrow in arrows)
            arrow.Button.onClick += () => ScrollTo(arrow.Target);
        lifetime.Layer(services.layerManager, _layerableNotificationButtons, hudElementsLayer);
        scroller.Init(services.globalUpdateManager);
        scroller.onBeginDrag += () => onBeginDrag?.Invoke();
        OnEnabled();
    }

    /// <summary>Comes before <see cref="LoadSeason"/>, and perhaps some frames earlier.</summary>
    public void AddSchemes(ISeason season)
    {
        AddSouvenirs();
        foreach (var scheme in season.businesses)
            AddScheme(season, (VantorScheme)scheme);
    }

    public void LoadSeason(bool inEvent)
    {
        (isInEvent, roomForHint, roomForBubbles) = (inEvent, 0, 0);
        SpreadSchemes();
        FitWindow();
        isInitializing = false;
        ScrollToFirstSchemeIfNeeded();
    }

    public void AutoScrollTo(string schemeId, AutoScrollParameters parameters, Action? onComplete)
    {
        var scheme = FindScheme(schemeId).Transform;
        if (!sides.Holds(scheme))
        {
            scroller.AutoScrollTo(scheme, parameters, onComplete);
            return;
        }

        sides.PointOut(scheme);
        onComplete?.Invoke();
    }

    /// <exception cref="KeyNotFoundException">The season has no such scheme.</exception>
    public SchemeContainerView FindScheme(string schemeId) =>
        schemes.Find(scheme => scheme.schemeId == schemeId)
        ?? throw new KeyNotFoundException($"SchemeStackView could not find a scheme with id: {schemeId}");

    /// <summary>Makes room for the goals' hint until the next season is loaded.</summary>
    public void LowerTop(float height)
    {
        roomForHint = height;
        FitWindow();
    }

    /// <summary>Makes room for the bubbles until the next season is loaded. The hint stands between them.</summary>
    public void MakeRoomForBubbles(float height)
    {
        roomForBubbles = height;
        FitWindow();
    }

    /// <summary>While the goals are away, the schemes show in their place. The list itself doesn't move.</summary>
    public void FitWindow(bool areGoalsShown)
    {
        this.areGoalsShown = areGoalsShown;
        FitWindow();
    }

    public void UnlockScrollerAfterScreenSwitch() => scroller.UnlockAndStopScrolling();

    public void OnWheel(PointerEvent pointer, Vector2 steps) => scroller.OnWheel(pointer, steps);

    /// <summary>The watch stops while another screen is shown, so start it again.</summary>
    protected override void OnEnabled()
    {
        if (services is not null)
            Run(WatchSchemesOutOfSight(services.viewDataManager.Get<SchemeStackViewData>().dynamicDataUpdateInterval));
    }

    /// <summary>In a wide window the list keeps only what it shows at once: two schemes, or the souvenirs and one.</summary>
    private void SpreadSchemes()
    {
        var rowHeight = SchemeSidesView.RowHeight - (isInEvent ? RoomForMilestones / 2 : 0);
        sides.onMoved += FitSchemes;
        sides.Place(schemes[(eventRewardView is null ? 2 : 1)..], layoutGroup.Object, rowHeight);
    }

    private void FitWindow()
    {
        var listTop = windowTop - (isInEvent ? RoomForMilestones : 0) - Math.Max(roomForHint, roomForBubbles);
        var top = areGoalsShown ? listTop : windowTop + RoomForSeasonAndGoals;
        window.OffsetMax = window.OffsetMax with { Y = top };
        scroller.Transform.OffsetMax = scroller.Transform.OffsetMax with { Y = listTop - top };
        FitSchemes();
    }

    /// <summary>In a wide window, all that the list keeps is whole however many bubbles there are.</summary>
    private void FitSchemes()
    {
        var fitting = Math.Min(1, scroller.Transform.Size.Y / (2 * SchemeSidesView.RowHeight));
        layoutGroup.Transform.LocalScale = new Vector3(sides.IsInUse ? fitting : 1);
        layoutGroup.ForceUpdateContents();
        if (sides.IsInUse)
            scroller.SnapToTarget(CustomScroller.SnapTarget.Top); // what it was scrolled to stands at a side
    }

    private void AddScheme(ISeason season, VantorScheme scheme)
    {
        var container = lifetime.AddView<SchemeContainerView>(services, layoutGroup.Transform);
        lifetime.Layer(services.layerManager, container.layerableFrame, deviceFrameLayer);
        container.onStateViewInitialized += HandleSchemeStateInitialized;
        container.Init(season, navBar, scheme, services);
        schemes.Add(container);
        services.corralManager.Register(container);
        lifetime.OnEnd(() => services.corralManager.Unregister(container));
    }

    private void HandleSchemeStateInitialized(ISchemeStateView stateView)
    {
        foreach (var part in stateView.gameObject.GetBelow<PassThroughToScroller>(includeInactive: true))
            part.Init(scroller);
        if (!isInitializing)
            services.corralManager.Update();
    }

    private IEnumerator WatchSchemesOutOfSight(float interval)
    {
        while (true)
        {
            UpdateNotificationArrows();
            yield return new Seconds(interval);
        }
    }

    private void UpdateNotificationArrows()
    {
        foreach (var arrow in arrows)
        {
            arrow.Target = FindTarget(arrow.Side, arrow.Target);
            arrow.Button.Object.IsActiveSelf = arrow.Target is not null;
        }
    }

    /// <summary>The furthest scheme on this side. It stays the target while any scheme there needs the player.</summary>
    private Transform? FindTarget(RelativePosition side, Transform? targetSoFar)
    {
        var waiting = schemes
            .Where(container => !sides.Holds(container.Transform) && NeedsPlayer(container.Scheme))
            .Select(container => container.Transform)
            .Where(place => SideOf(place) == side)
            .ToList();
        if (waiting.Count > 0 && targetSoFar is not null)
            waiting.Add(targetSoFar);
        return waiting.MaxBy(place => side == RelativePosition.Top ? place.LocalPosition.Y : -place.LocalPosition.Y);
    }

    /// <summary>Where its middle is.</summary>
    private RelativePosition SideOf(Transform scheme) =>
        scroller.GetContentPointRelativePosition(new Vector3(scheme.Rect.Centre, 0), scheme);

    private static bool NeedsPlayer(VantorScheme scheme) =>
        scheme.CanBuy() || scheme.CanAutomate() || scheme.businessStateType == BusinessStateType.WaitToCollect;

    private void ScrollTo(Transform? scheme)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.ARROW_CLICK);
        if (scheme is not null)
            scroller.AutoScrollTo(scheme, AutoScrollParameters.Locking(AutoScrollAlignment.TargetVisible), null);
    }

    /// <summary>Shown while schemes that need the player are out of sight on its side.</summary>
    private sealed record Arrow(TzoButton Button, RelativePosition Side)
    {
        public Transform? Target { get; set; }
    }
}

[Authored]
public sealed class SchemeStackViewData : ViewDataTemplate
{
    /// <summary>Seconds between two checks of the schemes that are scrolled out of sight.</summary>
    [Authored]
    public float dynamicDataUpdateInterval { get; private set; } = 0.5f;

    [Authored]
    public Colour wall { get; private set; }
}
