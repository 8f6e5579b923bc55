using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of dots, one for each page. The current page's dot is coloured.</summary>
public sealed class PageCounterView : ViewTemplate
{
    /// <summary>A single page needs no dot.</summary>
    public const int MIN_OFFERS_TO_SHOW_PAGE_COUNTER = 2;

    [Authored, Layer]
    private int elementsLayer;

    [Authored]
    private Colour activeDotColor = Colour.White;

    [Authored]
    private Colour inactiveDotColor = Colour.White;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    private readonly List<PageCounterDotView> dots = [];
    private PageCounterDotViewData pageCounterDotViewData = null!;
    private ILayerManager layerManager = null!;
    private IViewManager viewManager = null!;
    private int activeDotIndex;

    public void Init(ILayerManager layerManager, IViewManager viewManager, ViewDataManager viewDataManager)
    {
        CodeStructureUtilities.EnforceNoNullParameters([layerManager, viewManager, viewDataManager]);
        (this.layerManager, this.viewManager) = (layerManager, viewManager);
        pageCounterDotViewData = viewDataManager.Get<PageCounterDotViewData>();
    }

    public void SetPageCount(int newCount)
    {
        if (newCount < 0)
        {
            Log.Warning("PageCounterView::SetPageCount attempted to set page count to an invalid count.", this);
            return;
        }

        var wanted = newCount < MIN_OFFERS_TO_SHOW_PAGE_COUNTER ? 0 : newCount;
        while (dots.Count < wanted && TryAddDot()) { }
        while (dots.Count > wanted)
            RemoveLastDot();
        layerManager.Remove(_layerableElements); // adding it again makes the manager see the new dots
        layerManager.Add(_layerableElements, elementsLayer);
    }

    /// <param name="index">The first page is 0. Pages without a dot are ignored.</param>
    public void SetActivePage(int index)
    {
        if (index < 0 || index >= dots.Count)
            return;

        if (activeDotIndex < dots.Count)
            dots[activeDotIndex].colour = inactiveDotColor;
        activeDotIndex = index;
        dots[activeDotIndex].colour = activeDotColor;
    }

    public override void Cleanup()
    {
        while (dots.Count > 0)
            RemoveLastDot();
        layerManager.Remove(_layerableElements);
    }

    private bool TryAddDot()
    {
        var before = dots.Count;
        viewManager.Add<PageCounterDotView>(pageCounterDotViewData, layoutGroup.Transform, dot =>
        {
            dots.Add(dot);
            _layerableElements.Stack(dot.layerableElements);
        });
        return dots.Count > before;
    }

    private void RemoveLastDot()
    {
        var last = dots[^1];
        dots.RemoveAt(dots.Count - 1);
        _layerableElements.Remove(last.layerableElements);
        viewManager.Remove(last);
    }
}

[Authored]
public sealed class PageCounterViewData : ViewDataTemplate;

/// <summary>One page in a <see cref="PageCounterView"/>.</summary>
public sealed class PageCounterDotView : ViewTemplate
{
    [Authored]
    private Sprite dot = null!;

    public Colour colour
    {
        set => dot.Colour = value;
    }
}

[Authored]
public sealed class PageCounterDotViewData : ViewDataTemplate;
