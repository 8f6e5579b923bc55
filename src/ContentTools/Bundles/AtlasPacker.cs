namespace Vantor.ContentTools;

/// <summary>
/// Lays rectangles into squares of a given size, each as low as it fits on what lies there already; what no longer
/// fits starts another page.
/// </summary>
public sealed class AtlasPacker(int largest)
{
    /// <summary>Keeps neighbours apart when a page is drawn smaller.</summary>
    private const int Gap = 4;

    private readonly List<Page> pages = [];

    public IReadOnlyList<(int Width, int Height)> Pages => [.. pages.Select(page => (page.Width, page.Height))];

    /// <summary>Page and upper left corner for each size, in the order given.</summary>
    public (int Page, int X, int Y)[] Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        var places = new (int Page, int X, int Y)[sizes.Count];
        var area = sizes.Sum(size => (long)(size.Width + Gap) * (size.Height + Gap));
        var least = sizes.Max(size => size.Width) + 2 * Gap;
        var side = Math.Clamp((int)Math.Sqrt(area * 1.1), least, Math.Max(largest, least));
        var highestFirst = Enumerable
            .Range(0, sizes.Count)
            .OrderByDescending(number => (sizes[number].Height, sizes[number].Width));
        foreach (var number in highestFirst)
        {
            places[number] = Place(sizes[number].Width, sizes[number].Height, side);
        }

        return places;
    }

    private (int Page, int X, int Y) Place(int width, int height, int side)
    {
        for (var number = 0; number < pages.Count; number++)
        {
            if (pages[number].TryPlace(width + Gap, height + Gap, largest, out var place))
                return (number, place.X, place.Y);
        }

        pages.Add(new Page(side));
        pages[^1].TryPlace(width + Gap, height + Gap, Math.Max(largest, height + 2 * Gap), out var first);
        return (pages.Count - 1, first.X, first.Y);
    }

    private sealed class Page(int side)
    {
        /// <summary>How high each column is filled.</summary>
        private readonly int[] filled = [.. Enumerable.Repeat(Gap, side - Gap)];

        public int Width { get; private set; }

        public int Height { get; private set; }

        public bool TryPlace(int width, int height, int most, out (int X, int Y) place)
        {
            place = (0, int.MaxValue);
            for (var x = Gap; x + width <= filled.Length + Gap; x += Step(x))
            {
                var y = filled.AsSpan(x - Gap, width).ToArray().Max();
                if (y < place.Y)
                    place = (x, y);
            }

            if (place.Y + height > most || place.Y == int.MaxValue)
                return false;

            filled.AsSpan(place.X - Gap, width).Fill(place.Y + height);
            Width = Math.Max(Width, place.X + width);
            Height = Math.Max(Height, place.Y + height);
            return true;
        }

        /// <summary>To where the height changes: nothing between can be better.</summary>
        private int Step(int x)
        {
            var step = 1;
            while (x - Gap + step < filled.Length && filled[x - Gap + step] == filled[x - Gap])
                step++;
            return step;
        }
    }
}
