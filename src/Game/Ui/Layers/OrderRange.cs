/*
 * Measures and moves the sorting orders of a layerable's canvases and renderers, treating both
 * lists as one set. Of folds one list into the range found so far, and Shift adds the same amount
 * to each living element, which keeps their distances.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The lowest and highest sorting order of a layerable. Destroyed graphics don't count.</summary>
internal readonly record struct OrderRange(int Lowest, int Highest)
{
    /// <summary>Returns null if the layerable draws nothing.</summary>
    public static OrderRange? Of(ILayerable layerable) => Of(layerable.GetCanvases(), Of(layerable.GetRenderers(), null));

    /// <summary>
    /// Widens the given range, or starts one at the first living element if it is null. Renderers
    /// at 1 and canvases at 3 and 5 give 1 to 5.
    /// </summary>
    public static OrderRange? Of(IReadOnlyList<ISorted> elements, OrderRange? range)
    {
        for (var i = 0; i < elements.Count; i++)
        {
            if (!elements[i].IsAlive)
                continue;

            var order = elements[i].Order;
            range = range is { } known
                ? new OrderRange(Math.Min(known.Lowest, order), Math.Max(known.Highest, order))
                : new OrderRange(order, order);
        }

        return range;
    }

    public static void Shift(ILayerable layerable, int by)
    {
        Shift(layerable.GetCanvases(), by);
        Shift(layerable.GetRenderers(), by);
    }

    public static void Shift(IReadOnlyList<ISorted> elements, int by)
    {
        for (var i = 0; i < elements.Count; i++)
        {
            if (elements[i].IsAlive)
                elements[i].Order += by;
        }
    }
}
