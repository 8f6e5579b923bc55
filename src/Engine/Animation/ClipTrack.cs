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
