namespace Tessaro.Engine;

/// <summary>A clip at work on its objects, with what they were like before.</summary>
internal sealed class ClipPose
{
    private readonly Clip clip;
    private readonly object[] targets;
    private readonly object?[] before;

    public ClipPose(Clip clip, object[] targets)
    {
        this.clip = clip;
        this.targets = targets;
        before = new object?[clip.Tracks.Count];
        for (var i = 0; i < before.Length; i++)
            before[i] = clip.Tracks[i].Remember(Target(i));
    }

    public void Apply(float time)
    {
        for (var i = 0; i < clip.Tracks.Count; i++)
            clip.Tracks[i].Apply(Target(i), time);
    }

    public void Undo()
    {
        for (var i = before.Length - 1; i >= 0; i--)
            clip.Tracks[i].Restore(Target(i), before[i]);
    }

    private object Target(int track) => targets[clip.Tracks[track].Target];
}
