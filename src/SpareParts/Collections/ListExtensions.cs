namespace Tessaro.Core;

public static class ListExtensions
{
    /// <param name="random">For an order that repeats.</param>
    public static void Shuffle<T>(this IList<T> list, Random? random = null)
    {
        random ??= Random.Shared;
        for (var left = list.Count; left > 1; left--)
        {
            var drawn = random.Next(left);
            (list[drawn], list[left - 1]) = (list[left - 1], list[drawn]);
        }
    }
}
