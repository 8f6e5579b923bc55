using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Darkens the screen, lifts the milestone bar above the dark, and plays the bar's celebration once.</summary>
/// <param name="milestone">The one that has just begun; null after the last.</param>
/// <param name="canBeSeen">Once this is false, it is cancelled: nothing else gets dark.</param>
/// <param name="schemes">The list can be scrolled meanwhile, so that the next click finds what it looks for.</param>
public sealed class VantorEventMilestoneCompletePresentation(
    Milestone? milestone,
    Animator sequence,
    List<Transform> itemsToHighlight,
    Func<bool> canBeSeen,
    IWheelHandler schemes,
    ScreenServices services
) : IPresentable
{
    private const string Celebration = "Complete";
    private const string Rest = "Rest";

    /// <summary>Above the underlay and whatever else is on the top layer.</summary>
    private const int FirstLiftedOrder = 1000;

    private readonly List<HighlightedRendererInfo> renderersToHighlight = [];
    private readonly Lifetime lifetime = new();

    public event Action<IPresentable>? OnStart;

    public event Action<IPresentable>? OnComplete;

    public event Action<IPresentable>? OnCancel;

    public Milestone? milestone { get; } = milestone;

    public PresentationType presentationType => PresentationType.EventMilestoneComplete;

    private static int TopLayer => LayerNames.Find(LayerManager.topLayer);

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        OnComplete += onComplete;
        OnCancel += onCancel;
        if (!canBeSeen())
        {
            Cancel(); // the player has gone elsewhere while it waited for its turn
            return;
        }

        OnStart?.Invoke(this);

        lifetime.Run(Play());
        lifetime.BlockInput(services, TopLayer).ScrolledList = schemes; // above the shade, which would keep the wheel
        HighlightRenderers([.. itemsToHighlight]);
        lifetime.Run(GiveWay());
    }

    public void Cancel() => End(OnCancel);

    public void AddRenderersToHighlight(Transform[] items)
    {
        var known = renderersToHighlight.Select(info => info.renderer).ToHashSet();
        foreach (var renderer in items.SelectMany(item => item.Object.GetBelow<Graphic>(includeInactive: true)).Where(known.Add))
            renderersToHighlight.Add(new(renderer, renderer.Order, renderer.Layer));
    }

    /// <summary>The bar's graphics come from several layers. They keep their order among themselves.</summary>
    public void HighlightRenderers()
    {
        var order = FirstLiftedOrder;
        foreach (var info in LivingRenderers.OrderBy(info => (info.sortingLayer, info.sortingOrder)))
            (info.renderer.Layer, info.renderer.Order) = (TopLayer, order++);
    }

    public void HighlightRenderers(Transform[] items)
    {
        AddRenderersToHighlight(items);
        HighlightRenderers();
    }

    public void RestoreRendererValues()
    {
        foreach (var info in LivingRenderers)
            (info.renderer.Layer, info.renderer.Order) = (info.sortingLayer, info.sortingOrder);
        renderersToHighlight.Clear();
        lifetime.End();
    }

    private IEnumerable<HighlightedRendererInfo> LivingRenderers => renderersToHighlight.Where(info => info.renderer.IsAlive);

    private IEnumerator Play()
    {
        var underlay = lifetime.AddView<DialogUnderlayView>(services);
        underlay.Init();
        underlay.Show();
        lifetime.Layer(services.layerManager, underlay.layerableElements, TopLayer);

        sequence.Play(Celebration);
        yield return new Seconds(sequence.Clips.First(clip => clip.Name == Celebration).Length);
        underlay.Hide();
        yield return new Until(() => underlay.isHidden);
        End(OnComplete);
    }

    private IEnumerator GiveWay()
    {
        yield return new Until(() => !canBeSeen());
        Cancel();
    }

    private void End(Action<IPresentable>? report)
    {
        (OnComplete, OnCancel) = (null, null);
        if (sequence.IsAlive)
            sequence.Play(Rest);
        RestoreRendererValues();
        report?.Invoke(this);
    }
}

/// <summary>Where a graphic stood in the draw order before it was lifted.</summary>
public readonly record struct HighlightedRendererInfo(Graphic renderer, int sortingOrder, int sortingLayer);
