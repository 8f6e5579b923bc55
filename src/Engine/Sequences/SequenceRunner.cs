using System.Collections;

namespace Tessaro.Engine;

/// <summary>Resumes the sequences of one stage, in the order in which they were started.</summary>
internal sealed class SequenceRunner(Clock clock)
{
    /// <summary>Frames that add up to a second are almost, not exactly, a second.</summary>
    private const double Rounding = 1e-5;

    private readonly List<SequenceHandle> running = [];
    private readonly List<SequenceHandle> endOfFrame = [];
    private readonly List<SequenceHandle> over = [];

    public SequenceHandle Start(Component host, IEnumerator steps)
    {
        var sequence = new SequenceHandle(host, steps);
        running.Add(sequence); // first, so that its first step can already stop it by its host
        Advance(sequence);
        return sequence;
    }

    public void StopAll(Component host)
    {
        foreach (var sequence in running)
        {
            if (sequence.Host == host)
                sequence.Stop();
        }
    }

    /// <summary>Resumes what is due. What starts meanwhile has had its first step and waits for the next frame.</summary>
    public void Resume()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var sequence = running[i];
            if (sequence.IsRunning && sequence.YieldedInFrame < clock.Frame && IsDue(sequence))
                Advance(sequence);
        }

        ReleaseEnded();
    }

    /// <summary>
    /// Lets the open <c>using</c> and <c>finally</c> blocks of stopped sequences run. Not at the stop itself, since a
    /// sequence may be stopped in the middle of its own step.
    /// </summary>
    public void ReleaseEnded()
    {
        foreach (var sequence in running)
        {
            if (!sequence.IsRunning)
                over.Add(sequence);
        }

        running.RemoveAll(static sequence => !sequence.IsRunning);
        foreach (var sequence in over)
        {
            while (sequence.Steps.TryPop(out var steps))
                Stage.Guard(static steps => (steps as IDisposable)?.Dispose(), steps, sequence.Host!);
        }

        over.Clear();
    }

    public void ResumeAtEndOfFrame()
    {
        foreach (var sequence in running)
        {
            if (sequence.Wait is EndOfFrame)
                endOfFrame.Add(sequence);
        }

        foreach (var sequence in endOfFrame)
        {
            if (sequence.IsRunning)
                Advance(sequence);
        }

        endOfFrame.Clear();
    }

    private bool IsDue(SequenceHandle sequence)
    {
        try
        {
            return sequence.Wait switch
            {
                null => true,
                Seconds => clock.Now >= sequence.Due,
                RealSeconds => clock.UnscaledNow >= sequence.Due,
                Until until => until.Condition(),
                SequenceHandle other => other.HasEnded,
                IPending pending => pending.IsDone,
                _ => false, // the end of the frame
            };
        }
        catch (Exception exception)
        {
            Fail(sequence, exception);
            return false;
        }
    }

    private void Advance(SequenceHandle sequence)
    {
        try
        {
            while (sequence.IsRunning)
            {
                if (!sequence.Steps.Peek().MoveNext())
                {
                    sequence.Steps.Pop();
                    if (sequence.Steps.Count > 0)
                        continue;

                    if (sequence.IsRunning)
                        End(sequence);
                    return;
                }

                if (sequence.Steps.Peek().Current is IEnumerator inner)
                {
                    sequence.Steps.Push(inner);
                    continue;
                }

                Await(sequence, sequence.Steps.Peek().Current);
                return;
            }
        }
        catch (Exception exception)
        {
            Fail(sequence, exception);
        }
    }

    /// <summary>A sequence that waits for this one goes on in the same frame, as if the steps were its own.</summary>
    private void End(SequenceHandle sequence)
    {
        sequence.State = SequenceState.Ended;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].IsRunning && running[i].Wait == sequence)
                Advance(running[i]);
        }
    }

    private void Await(SequenceHandle sequence, object? wait)
    {
        sequence.Wait = wait;
        sequence.YieldedInFrame = clock.Frame;
        sequence.Due = wait switch
        {
            Seconds seconds => clock.Now + seconds.Length - Rounding,
            RealSeconds seconds => clock.UnscaledNow + seconds.Length - Rounding,
            null or EndOfFrame or Until or SequenceHandle or IPending => 0,
            _ => throw new InvalidOperationException($"A sequence can't wait for a {wait.GetType().Name}."),
        };
    }

    private static void Fail(SequenceHandle sequence, Exception exception)
    {
        sequence.Stop();
        Log.Exception(exception, sequence.Host);
    }
}

/// <summary>Yielded by a sequence to go on after the frame was drawn.</summary>
public sealed class EndOfFrame
{
    public static readonly EndOfFrame Instance = new();
}

/// <summary>Yielded by a sequence to wait for some seconds of scaled game time. The same one may be yielded again.</summary>
public sealed record Seconds(float Length);

/// <summary>The same for seconds of real time, whatever the clock's scale.</summary>
public sealed record RealSeconds(float Length);

/// <summary>Yielded by a sequence to wait until a condition holds; it is asked once a frame.</summary>
public sealed record Until(Func<bool> Condition);

/// <summary>Work that goes on beside the frames, such as a transfer. A sequence that yields it waits for its end.</summary>
public interface IPending
{
    bool IsDone { get; }
}
