namespace Tessaro.Engine;

/// <summary>
/// Plays the clips of an authored object, one at a time. When another clip takes over, or the object is deactivated, the changes
/// of the last clip are undone.
/// </summary>
public sealed class Animator : Component
{
    private readonly HashSet<string> switches = [];
    private readonly List<string> waitingTriggers = [];
    private readonly Queue<Clip> queue = new();
    private object[] targets = [];
    private Clip? defaultClip;
    private Clip? current;
    private ClipPose? pose;
    private float time;
    private int nextCall;
    private int starts;
    private bool atEnd;
    private bool isAtRest;

    /// <summary>A clip began to run.</summary>
    public event Action<string>? StateEntered;

    /// <summary>The name of the running clip, also while it stays at its end; empty without one.</summary>
    public string State => current?.Name ?? "";

    public IReadOnlyList<Clip> Clips { get; private set; } = [];

    /// <summary>Replaces clips and pictures by those of another look. Switches stay as they are.</summary>
    public AnimatorController Controller
    {
        set => value.PutOn(this);
    }

    /// <summary>From 0 to 1 of the running clip.</summary>
    public float NormalisedTime
    {
        get => current is { Length: > 0 } ? time / current.Length : 0;
        set
        {
            if (current is null && defaultClip is not null)
                Begin(defaultClip);
            if (current is not null)
                JumpTo(value * current.Length);
        }
    }

    /// <summary>Whether this clip is running and not at its end. Without a name, any clip counts.</summary>
    public bool IsPlaying(string? clip = null) =>
        current is not null && !atEnd && (current.Loops || time < current.Length) && (clip is null || clip == current.Name);

    /// <summary>Starts the clip that is <c>on</c> this trigger. While the animator doesn't run, the trigger waits.</summary>
    public void SetTrigger(string name)
    {
        if (!IsRunning)
            Await(name);
        else if (Clips.FirstOrDefault(clip => clip.On == name) is { } clip)
            Begin(clip);
    }

    /// <summary>Forgets a trigger that still waits.</summary>
    public void ResetTrigger(string name) => waitingTriggers.Remove(name);

    /// <summary>Sets a switch, on which clips with <c>while</c> depend.</summary>
    public void SetBool(string name, bool on)
    {
        if (!(on ? switches.Add(name) : switches.Remove(name)) || !IsRunning)
            return;

        var wanted = SwitchedOn;
        if (wanted == current)
            return;

        if (current?.While == name)
            BeginOrRest(wanted ?? defaultClip);
        else if (wanted?.While == name)
            Begin(wanted);
    }

    public bool GetBool(string name) => switches.Contains(name);

    /// <summary>Plays a clip from its start, or the default one: what <c>plays</c> names, else the first.</summary>
    public void Play(string? clip = null)
    {
        queue.Clear();
        if (Find(clip) is { } found)
            Begin(found);
    }

    /// <summary>Plays a clip once those before it have ended.</summary>
    public void Queue(string clip)
    {
        if (Find(clip) is not { } found)
            return;

        if (IsPlaying())
            queue.Enqueue(found);
        else
            Begin(found);
    }

    /// <summary>Ends the running clip and leaves everything as it is now.</summary>
    public void Stop()
    {
        queue.Clear();
        current = null;
        pose = null;
    }

    /// <summary>Back to the start of the running clip.</summary>
    public void Rewind() => JumpTo(0);

    /// <summary>Shows the pose of the current time at once.</summary>
    public void Sample() => pose?.Apply(time);

    /// <summary>Ends the running clip and undoes its changes.</summary>
    internal void Rest() => BeginOrRest(null);

    internal void Load(IReadOnlyList<Clip> clips, Clip? plays, object[] clipTargets)
    {
        Rest();
        Clips = clips;
        defaultClip = plays;
        targets = clipTargets;
        if (IsRunning)
            BeginOrRest(SwitchedOn ?? defaultClip);
    }

    protected internal override void OnEnabled()
    {
        if (current is null && (SwitchedOn ?? defaultClip) is { } clip)
            Begin(clip);

        var triggers = waitingTriggers.ToArray();
        waitingTriggers.Clear();
        foreach (var trigger in triggers)
            SetTrigger(trigger);
    }

    protected internal override void OnDisabled()
    {
        queue.Clear();
        Rest();
    }

    protected internal override void OnUpdate()
    {
        if (current is null || atEnd || (isAtRest && Stage.IsCalm))
            return;

        isAtRest = false;
        time += Clock.Delta;
        var clip = current;
        if (!RunCalls(clip))
            return;

        if (time < clip.Length)
            pose!.Apply(time);
        else
            End(clip);
    }

    /// <summary>Each trigger waits once: an object may be hidden for hours while the game sets them again and again.</summary>
    private void Await(string trigger)
    {
        waitingTriggers.Remove(trigger);
        waitingTriggers.Add(trigger);
    }

    private Clip? SwitchedOn
    {
        get
        {
            if (switches.Count == 0)
                return null;

            foreach (var clip in Clips)
            {
                if (clip.While is { } name && switches.Contains(name))
                    return clip;
            }

            return null;
        }
    }

    private void End(Clip clip)
    {
        if (clip is { Loops: true, Length: > 0 })
        {
            isAtRest = Stage.IsCalm && !clip.IsRestless;
            time = isAtRest ? 0 : time % clip.Length;
            nextCall = 0;
            pose!.Apply(time);
            if (!isAtRest)
                RunCalls(clip);
            return;
        }

        var late = time - clip.Length;
        time = clip.Length;
        pose!.Apply(time);
        atEnd = true;
        var next =
            clip.Then is { } then ? Find(then)
            : queue.Count > 0 ? queue.Dequeue()
            : clip.While is null ? SwitchedOn
            : null;
        if (next is null)
            return;

        Begin(next);
        if (current == next)
            JumpTo(Math.Min(late, next.Length), keepCalls: true);
    }

    /// <summary>Runs what is due. False when one of the calls started or stopped a clip.</summary>
    private bool RunCalls(Clip clip)
    {
        var start = starts;
        while (nextCall < clip.Calls.Count && clip.Calls[nextCall].Time <= time)
        {
            var call = clip.Calls[nextCall++];
            Stage.Guard(() => call.Run(targets[call.Target]), this);
            if (start != starts || current != clip)
                return false;
        }

        return true;
    }

    private void Begin(Clip clip)
    {
        pose?.Undo();
        current = clip;
        pose = new ClipPose(clip, targets);
        time = 0;
        nextCall = 0;
        atEnd = isAtRest = false;
        starts++;
        pose.Apply(0);
        StateEntered?.Invoke(clip.Name);
    }

    private void BeginOrRest(Clip? clip)
    {
        if (clip is not null)
        {
            Begin(clip);
            return;
        }

        pose?.Undo();
        pose = null;
        current = null;
    }

    private void JumpTo(float moment, bool keepCalls = false)
    {
        if (current is null)
            return;

        time = moment;
        atEnd = isAtRest = false;
        pose!.Apply(time);
        if (keepCalls)
            return;

        nextCall = current.Calls.FindIndex(call => call.Time >= moment);
        if (nextCall < 0)
            nextCall = current.Calls.Count;
    }

    private Clip? Find(string? name)
    {
        if (name is null)
            return defaultClip ?? Clips.FirstOrDefault();
        if (Clips.FirstOrDefault(clip => clip.Name == name) is { } found)
            return found;

        Log.Error($"There is no clip \"{name}\".{Problems.Suggest(name, Clips.Select(clip => clip.Name))} Nothing plays.", this);
        return null;
    }
}
