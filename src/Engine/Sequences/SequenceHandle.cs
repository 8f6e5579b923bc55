using System.Collections;

namespace Tessaro.Engine;

/// <summary>
/// A running sequence. Another one that yields its handle waits for its end. If this one is stopped, the other never goes on:
/// what follows there counts on this one being done.
/// </summary>
public sealed class SequenceHandle
{
    internal static readonly SequenceHandle Ended = new(null, Array.Empty<object>().GetEnumerator())
    {
        State = SequenceState.Stopped,
    };

    internal SequenceHandle(Component? host, IEnumerator steps)
    {
        Host = host;
        Steps.Push(steps);
    }

    public bool IsRunning => State is SequenceState.Running;

    public bool HasEnded => State is SequenceState.Ended;

    internal Component? Host { get; }

    /// <summary>The sequence and those that it yielded, the innermost on top.</summary>
    internal Stack<IEnumerator> Steps { get; } = new();

    internal SequenceState State { get; set; }

    internal object? Wait { get; set; }

    internal double Due { get; set; }

    /// <summary>A wait lasts to the next frame at least.</summary>
    internal int YieldedInFrame { get; set; }

    /// <summary>
    /// No further step runs, and no callback either. What it holds with <c>using</c> is released by the next frame.
    /// </summary>
    public void Stop()
    {
        if (IsRunning)
            State = SequenceState.Stopped;
    }
}

internal enum SequenceState
{
    Running,
    Ended,
    Stopped,
}
