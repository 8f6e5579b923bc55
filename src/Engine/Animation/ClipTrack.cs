namespace Tessaro.Engine;

/// <summary>What a clip does to one property of one object.</summary>
internal abstract class ClipTrack(int target)
{
    /// <summary>The object's number among those that the clip's owner moves.</summary>
    public int Target => target;

    public abstract float End { get; }

    /// <summary>The value of now, to be put back with <see cref="Restore"/>.</summary>
    public abstract object? Remember(object target);

    public abstract void Restore(object target, object? value);

    public abstract void Apply(object target, float time);
}

internal sealed class ClipTrack<T>(int target, Property<T> property, Key<T>[] keys, Func<T, T, float, T>? blend) : ClipTrack(target)
{
    public override float End => keys[^1].Time;

    public override object? Remember(object target) => property.Get(target);

    public override void Restore(object target, object? value) => property.Set(target, (T)value!);

    public override void Apply(object target, float time)
    {
        var value = At(time);
        if (!EqualityComparer<T>.Default.Equals(property.Get(target), value)) property.Set(target, value);
    }

    private T At(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        if (next == keys.Length || blend is null || keys[next].Ease is not { } ease) return keys[next - 1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        return blend(from.Value, to.Value, TweenEquations.ChangeFloat(time - from.Time, 0, 1, to.Time - from.Time, ease));
    }
}
