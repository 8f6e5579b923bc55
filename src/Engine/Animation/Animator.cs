namespace Tessaro.Engine;

/// <summary>Plays the clips of an authored object; one at a time runs.</summary>
public sealed class Animator : Component
{
    /// <summary>A clip began to run.</summary>
    public event Action<string>? StateEntered
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    /// <summary>The name of the running clip, also while it stays at its end; empty without one.</summary>
    public string State { get; private set; } = "";

    public IReadOnlyList<Clip> Clips { get; private set; } = [];

    /// <summary>Whether the clip, or any without a name, is running and not at its end.</summary>
    public bool IsPlaying(string? clip = null) => throw new NotImplementedException();

    /// <summary>From 0 to 1 of the running clip.</summary>
    public float NormalisedTime
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>Starts the clip that is <c>on</c> this trigger. While the animator doesn't run, the trigger waits.</summary>
    public void SetTrigger(string name) => throw new NotImplementedException();

    /// <summary>Forgets a trigger that still waits.</summary>
    public void ResetTrigger(string name) => throw new NotImplementedException();

    /// <summary>A switch, on which clips with <c>while</c> depend.</summary>
    public void SetBool(string name, bool on) => throw new NotImplementedException();

    public bool GetBool(string name) => throw new NotImplementedException();

    /// <summary>Plays a clip from its start, or the default one.</summary>
    public void Play(string? clip = null) => throw new NotImplementedException();

    /// <summary>Plays a clip once those before it have ended.</summary>
    public void Queue(string clip) => throw new NotImplementedException();

    /// <summary>Ends the running clip and leaves everything as it is now.</summary>
    public void Stop() => throw new NotImplementedException();

    /// <summary>Back to the start of the running clip.</summary>
    public void Rewind() => throw new NotImplementedException();

    /// <summary>Shows the pose of the current time at once.</summary>
    public void Sample() => throw new NotImplementedException();
}
