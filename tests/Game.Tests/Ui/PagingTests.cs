using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class PagingTests
{
    [Theory]
    [InlineData(10, true, "0-3 of 3, 4-7 of 3, 8-9 of 3")]
    [InlineData(10, false, "0-3 of 3, 4-7 of 3, 6-9 of 3")] // the last page is full
    [InlineData(4, true, "0-3 of 1")]
    [InlineData(0, true, " of 1")]
    public void A_list_is_shown_page_by_page(int count, bool isStatic, string pages)
    {
        var paginator = new Paginator(4, isStatic, Elements(count));
        var seen = new List<string> { Describe(paginator) };
        while (paginator.HasNextPage())
        {
            Assert.True(paginator.TrySwitchToNextPage());
            seen.Add(Describe(paginator));
        }

        Assert.Equal(pages, string.Join(", ", seen));
        Assert.Equal(paginator.numPages, paginator.currentPageDisplayNumber);
        Assert.Equal(paginator.GetCurrentElementIndexes().Count(), paginator.GetCurrentElements().Count());
    }

    [Fact]
    public void Pages_outside_are_refused_and_nothing_moves()
    {
        var paginator = new Paginator(4, false, Elements(10));

        Assert.True(paginator.TryGoToPage(3));
        Assert.Equal((false, false), (paginator.TryGoToPage(4), paginator.TryGoToPage(0)));
        Assert.Equal((2, "6-9 of 3"), (paginator.currentPageIndex, Describe(paginator)));

        Assert.True(paginator.TrySwitchToPreviousPage());
        Assert.Equal("2-5 of 3", Describe(paginator));
    }

    [Fact]
    public void Each_page_has_a_dot_unless_there_is_only_one()
    {
        using var stage = new WidgetStage();
        stage.Stage.Get<SortingLayers>().Set(["Back", "Front"]);
        var counter = stage.Make<PageCounterView>(
            """
            <PageCounterView elementsLayer="Front" activeDotColor="#FFFF00" inactiveDotColor="#0000FF"><AdvancedLayoutGroup field="layoutGroup"/></PageCounterView>
            """
        );
        var (views, viewData, layers) = (new ViewManager(), new ViewDataManager(), new LayerManager());
        views.Load(stage.Stage.Root, null);
        layers.Load(null);
        viewData.Add(
            typeof(PageCounterDotViewData),
            stage.Find<PageCounterDotViewData>(
                """
                <PageCounterDotViewData><PageCounterDotView min="32 32"><Sprite field="dot" colour="#FFFFFF"/></PageCounterDotView></PageCounterDotViewData>
                """
            ),
            overwrite: false
        );
        string Dots() => string.Join(" ", counter.Object.GetBelow<Sprite>().Select(dot => $"{dot.Colour} {dot.Layer}"));

        counter.Init(layers, views, viewData);
        counter.SetPageCount(1);
        counter.SetActivePage(0);
        Assert.Equal("", Dots());

        counter.SetPageCount(3);
        counter.SetActivePage(2);
        counter.SetPageCount(2); // the coloured one is gone
        counter.SetActivePage(1);
        counter.SetActivePage(0);
        counter.SetActivePage(7);
        Assert.Equal("#FFFF00 1 #0000FF 1", Dots());

        counter.SetPageCount(-1);
        Assert.Equal(["PageCounterView::SetPageCount attempted to set page count to an invalid count."], stage.Log);

        counter.Cleanup();
        Assert.Equal((0, 0), (layers.GetStateInfo().totalObjects, views.GetStateInfo().totalViews));
    }

    private static IEnumerable<IPageable> Elements(int count) => Enumerable.Range(0, count).Select(_ => new Element());

    private static string Describe(Paginator paginator)
    {
        var shown = paginator.GetCurrentElementIndexes().ToArray();
        return $"{(shown.Length > 0 ? $"{shown[0]}-{shown[^1]}" : "")} of {paginator.numPages}";
    }

    private sealed class Element : IPageable;
}
