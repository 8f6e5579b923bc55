using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The dots beneath something with pages, one for each, with that of the current page coloured.</summary>
public sealed class PageCounterView : ViewTemplate
{
    /// <summary>A single page needs no dot.</summary>
    public const int MIN_OFFERS_TO_SHOW_PAGE_COUNTER = 2;

    [Authored, Layer] private int _elementsLayer;
    [Authored] private Colour _activeDotColor = Colour.White;
    [Authored] private Colour _inactiveDotColor = Colour.White;
    [Authored] private AdvancedLayoutGroup _layoutGroup = null!;

    private readonly List<PageCounterDotView> _dots = [];
    private PageCounterDotViewData _pageCounterDotViewData = null!;
    private ILayerManager _layerManager = null!;
    private IViewManager _viewManager = null!;
    private int activeDotIndex;

    public void Init(ILayerManager layerManager, IViewManager viewManager, ViewDataManager viewDataManager)
    {
        CodeStructureUtilities.EnforceNoNullParameters([layerManager, viewManager, viewDataManager]);
        (_layerManager, _viewManager) = (layerManager, viewManager);
        _pageCounterDotViewData = viewDataManager.Get<PageCounterDotViewData>();
    }

    public void SetPageCount(int newCount)
    {
        if (newCount < 0)
        {
            Debug.LogWarning("PageCounterView::SetPageCount attempted to set page count to an invalid count.", this);
            return;
        }

        var wanted = newCount < MIN_OFFERS_TO_SHOW_PAGE_COUNTER ? 0 : newCount;
        while (_dots.Count < wanted && TryAddDot()) { }
        while (_dots.Count > wanted) RemoveLastDot();
        _layerManager.Remove(_layerableElements); // so that it is measured anew
        _layerManager.Add(_layerableElements, _elementsLayer);
    }

    /// <param name="index">The first page is 0. Pages without a dot are ignored.</param>
    public void SetActivePage(int index)
    {
        if (index < 0 || index >= _dots.Count) return;

        if (activeDotIndex < _dots.Count) _dots[activeDotIndex].colour = _inactiveDotColor;
        activeDotIndex = index;
        _dots[activeDotIndex].colour = _activeDotColor;
    }

    public override void Cleanup()
    {
        while (_dots.Count > 0) RemoveLastDot();
        _layerManager.Remove(_layerableElements);
    }

    private bool TryAddDot()
    {
        var before = _dots.Count;
        _viewManager.Add<PageCounterDotView>(_pageCounterDotViewData, _layoutGroup.Transform, dot =>
        {
            _dots.Add(dot);
            dot.PutAbove(_layerableElements);
            _layerableElements.Add(dot.layerableElements);
        });
        return _dots.Count > before;
    }

    private void RemoveLastDot()
    {
        var last = _dots[^1];
        _dots.RemoveAt(_dots.Count - 1);
        _layerableElements.Remove(last.layerableElements);
        _viewManager.Remove(last);
    }
}
