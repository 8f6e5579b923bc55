namespace Vantor.ContentTools;

/// <summary>
/// Lays rectangles into squares of a given size, each as low as it fits on what lies there already; what no longer
/// fits starts another page.
/// </summary>
public sealed class AtlasPacker(int largest)
{
    /// <summary>Keeps neighbours apart when a page is drawn smaller.</summary>
    private const int Gap = 8;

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
        /// <summary>The outline of what lies on the page: where its height changes, and to what.</summary>
        private readonly List<(int X, int Height)> steps = [(Gap, Gap)];

        public int Width { get; private set; }

        public int Height { get; private set; }

        public bool TryPlace(int width, int height, int most, out (int X, int Y) place)
        {
            place = (0, int.MaxValue);
            for (var step = 0; step < steps.Count && steps[step].X + width <= side; step++)
            {
                var y = HighestFrom(step, width);
                if (y < place.Y)
                    place = (steps[step].X, y);
            }

            if (place.Y == int.MaxValue || place.Y + height > most)
                return false;

            Cover(place.X, place.X + width, place.Y + height);
            Width = Math.Max(Width, place.X + width);
            Height = Math.Max(Height, place.Y + height);
            return true;
        }

        private int HighestFrom(int step, int width)
        {
            var end = steps[step].X + width;
            var highest = 0;
            for (; step < steps.Count && steps[step].X < end; step++)
                highest = Math.Max(highest, steps[step].Height);
            return highest;
        }

        private void Cover(int left, int right, int height)
        {
            var behind = steps.FindLast(step => step.X <= right).Height;
            steps.RemoveAll(step => step.X >= left && step.X <= right);
            var number = steps.FindLastIndex(step => step.X < left) + 1;
            steps.Insert(number, (left, height));
            if (right < side)
                steps.Insert(number + 1, (right, behind));
        }
    }
}
