namespace Vantor;

/// <summary>Splits a list into pages and walks through them.</summary>
public sealed class Paginator
{
    private readonly int _pageSize;
    private readonly bool enforceStaticPageIndexes;
    private readonly List<IPageable> elements;
    private int currentPageStartElementIndex;

    /// <param name="enforceStaticPageIndexes">
    /// If true, pages never overlap, so the last page may be short. If false, the last page is full and
    /// repeats some elements.
    /// </param>
    public Paginator(int pageSize, bool enforceStaticPageIndexes, IEnumerable<IPageable>? initialElements = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(pageSize);
        _pageSize = pageSize;
        this.enforceStaticPageIndexes = enforceStaticPageIndexes;
        elements = [.. initialElements ?? []];
    }

    public int pageSize => _pageSize;

    public int currentPageIndex { get; private set; }

    public int currentPageDisplayNumber => currentPageIndex + 1;

    public int numElements => elements.Count;

    public int numPages => Math.Max(1, (numElements + _pageSize - 1) / _pageSize);

    public void Add(IPageable element) => elements.Add(element);

    public void Add(IEnumerable<IPageable> elements) => this.elements.AddRange(elements);

    public IEnumerable<IPageable> GetCurrentElements() => elements.Skip(currentPageStartElementIndex).Take(_pageSize);

    public IEnumerable<int> GetCurrentElementIndexes()
    {
        for (var i = currentPageStartElementIndex; i < Math.Min(currentPageStartElementIndex + _pageSize, numElements); i++)
            yield return i;
    }

    public bool HasNextPage() => currentPageStartElementIndex < numElements - _pageSize;

    public bool HasPreviousPage() => currentPageStartElementIndex > 0;

    /// <summary>May switch to an empty page, so check <see cref="HasNextPage"/> first.</summary>
    public bool TrySwitchToNextPage()
    {
        if (currentPageStartElementIndex >= numElements)
            return false;

        GoTo(currentPageStartElementIndex + _pageSize);
        return true;
    }

    public bool TrySwitchToPreviousPage()
    {
        if (!HasPreviousPage())
            return false;

        GoTo(Math.Max(0, currentPageStartElementIndex - _pageSize));
        return true;
    }

    /// <param name="page">The first page is 1.</param>
    public bool TryGoToPage(int page)
    {
        if (page < 1 || page > numPages)
            return false;

        GoTo((page - 1) * _pageSize);
        return true;
    }

    public void Cleanup()
    {
        elements.Clear();
        currentPageStartElementIndex = currentPageIndex = 0;
    }

    private void GoTo(int start)
    {
        currentPageIndex = start / _pageSize;
        currentPageStartElementIndex = enforceStaticPageIndexes ? start : Math.Clamp(numElements - _pageSize, 0, start);
    }
}

/// <summary>Something that a <see cref="Paginator"/> shows page by page.</summary>
public interface IPageable;
