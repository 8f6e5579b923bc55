namespace Tessaro.Services.Plotpoints;

internal static class Loading
{
    /// <summary>Starts all loads side by side, and calls back when the last has.</summary>
    public static void LoadAll<T>(this IEnumerable<T> items, Action<T, Action> load, Action? onComplete)
    {
        var missing = 1;
        foreach (var item in items)
        {
            missing++;
            load(item, Count);
        }

        Count();

        void Count()
        {
            if (--missing == 0)
                onComplete?.Invoke();
        }
    }
}
