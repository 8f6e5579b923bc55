namespace Tessaro.Engine;

/// <param name="Ease">How the value gets here from the key before; null keeps the earlier value until this time.</param>
internal readonly record struct Key<T>(float Time, T Value, Ease? Ease)
{
    /// <param name="blend">Null for values that can't be blended.</param>
    public static T ValueAt(Key<T>[] keys, float time, Func<T, T, float, T>? blend)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        if (next == keys.Length || blend is null || keys[next].Ease is not { } ease)
            return keys[next - 1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        return blend(from.Value, to.Value, TweenEquations.ChangeFloat(time - from.Time, 0, 1, to.Time - from.Time, ease));
    }
}
