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

    private static IEnumerable<IPageable> Elements(int count) => Enumerable.Range(0, count).Select(_ => new Element());

    private static string Describe(Paginator paginator)
    {
        var shown = paginator.GetCurrentElementIndexes().ToArray();
        return $"{(shown.Length > 0 ? $"{shown[0]}-{shown[^1]}" : "")} of {paginator.numPages}";
    }

    private sealed class Element : IPageable;
}
