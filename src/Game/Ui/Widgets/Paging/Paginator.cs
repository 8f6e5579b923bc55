namespace Vantor;

/// <summary>Splits a list into pages and walks through them.</summary>
public sealed class Paginator
{
    private readonly int _pageSize;
    private readonly bool _enforceStaticPageIndexes;
    private readonly List<IPageable> _elements;
    private int _currentPageStartElementIndex;

    /// <param name="enforceStaticPageIndexes">
    /// Whether each page starts a whole page after the one before, so that the last may be short. Otherwise it is full and
    /// repeats some elements.
    /// </param>
    public Paginator(int pageSize, bool enforceStaticPageIndexes, IEnumerable<IPageable>? initialElements = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(pageSize);
        _pageSize = pageSize;
        _enforceStaticPageIndexes = enforceStaticPageIndexes;
        _elements = [.. initialElements ?? []];
    }

    public int pageSize => _pageSize;

    public int currentPageIndex { get; private set; }

    public int currentPageDisplayNumber => currentPageIndex + 1;

    public int numElements => _elements.Count;

    public int numPages => Math.Max(1, (numElements + _pageSize - 1) / _pageSize);

    public void Add(IPageable element) => _elements.Add(element);

    public void Add(IEnumerable<IPageable> elements) => _elements.AddRange(elements);

    public IEnumerable<IPageable> GetCurrentElements() => _elements.Skip(_currentPageStartElementIndex).Take(_pageSize);

    public IEnumerable<int> GetCurrentElementIndexes()
    {
        for (var i = _currentPageStartElementIndex; i < Math.Min(_currentPageStartElementIndex + _pageSize, numElements); i++) yield return i;
    }

    public bool HasNextPage() => _currentPageStartElementIndex < numElements - _pageSize;

    public bool HasPreviousPage() => _currentPageStartElementIndex > 0;

    /// <summary>Goes on even to an empty page: ask <see cref="HasNextPage"/> first.</summary>
    public bool TrySwitchToNextPage()
    {
        if (_currentPageStartElementIndex >= numElements) return false;

        GoTo(_currentPageStartElementIndex + _pageSize);
        return true;
    }

    public bool TrySwitchToPreviousPage()
    {
        if (!HasPreviousPage()) return false;

        GoTo(Math.Max(0, _currentPageStartElementIndex - _pageSize));
        return true;
    }

    /// <param name="page">The first page is 1.</param>
    public bool TryGoToPage(int page)
    {
        if (page < 1 || page > numPages) return false;

        GoTo((page - 1) * _pageSize);
        return true;
    }

    public void Cleanup()
    {
        _elements.Clear();
        _currentPageStartElementIndex = currentPageIndex = 0;
    }

    private void GoTo(int start)
    {
        currentPageIndex = start / _pageSize;
        _currentPageStartElementIndex = _enforceStaticPageIndexes ? start : Math.Clamp(numElements - _pageSize, 0, start);
    }
}
