namespace Tessaro.Engine;

internal sealed class ClipTrack<T>(int target, Property<T> property, Key<T>[] keys, Func<T, T, float, T>? blend)
    : ClipTrack(target)
{
    public override float End => keys[^1].Time;

    public override object? Remember(object target) => property.Get(target);

    public override void Restore(object target, object? value) => property.Set(target, (T)value!);

    public override void Apply(object target, float time)
    {
        var value = Key<T>.ValueAt(keys, time, blend);
        if (!EqualityComparer<T>.Default.Equals(property.Get(target), value))
            property.Set(target, value);
    }
}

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
