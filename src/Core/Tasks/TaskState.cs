using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core;

public sealed partial class TaskManager
{
    /// <summary>One task: a sequence and the group that carries it.</summary>
    public sealed class TaskState(IEnumerator? sequence, TaskGroup owner)
    {
        private SequenceHandle? runHandle;
        private bool stopped;
        private int runs;

        public delegate void FinishedHandler(bool manual);

        /// <summary>The sequence ran to its end. Not raised for a task that is stopped.</summary>
        public event FinishedHandler? Finished;

        /// <summary>Started, and neither ended nor stopped. Stays true when the whole group is ended: see <see cref="IsAlive"/>.</summary>
        public bool Running { get; private set; }

        public bool Paused { get; private set; }

        /// <summary>Whether a further step will run.</summary>
        public bool IsAlive => runHandle is { IsRunning: true };

        /// <returns>What another sequence can wait for.</returns>
        public SequenceHandle Start()
        {
            Running = true;
            runHandle = owner.Run(Drive());
            if (!Running)
                runHandle.Stop(); // its own first step stopped it
            return runHandle;
        }

        public void Stop()
        {
            runHandle?.Stop();
            stopped = true;
            Running = false;
        }

        public void Pause() => Paused = true;

        public void Unpause() => Paused = false;

        private IEnumerator Drive()
        {
            var run = ++runs;
            try
            {
                while (Running)
                {
                    if (Paused)
                        yield return null;
                    else if (sequence?.MoveNext() ?? false)
                        yield return sequence.Current;
                    else
                        Running = false;
                }

                Finished?.Invoke(stopped);
            }
            finally
            {
                if (run == runs) // else it was stopped and at once started again, and goes on with the same steps
                    (sequence as IDisposable)?.Dispose(); // a task that is stopped still releases what it holds
            }
        }
    }
}

/// <summary>Carries the sequences of some tasks, so that they can be ended together.</summary>
public class TaskGroup : Component
{
    public string ID { get; set; } = "";
}

/// <summary>A sequence that runs on its own; made and forgotten, or kept to stop it.</summary>
public sealed class Task
{
    private readonly TaskManager.TaskState task;

    public Task(IEnumerator? c, bool autoStart = true, bool persistent = false)
    {
        task = TaskManager.CreateTask(c, persistent);
        task.Finished += TaskFinished;
        if (autoStart)
            Start();
    }

    public delegate void FinishedHandler(bool manual);

    public event FinishedHandler? Finished;

    /// <summary>What another sequence can wait for.</summary>
    public SequenceHandle? runHandle { get; private set; }

    public bool Running => task.Running;

    public bool Paused => task.Paused;

    /// <summary>Whether a further step will run; false also when the whole group was ended.</summary>
    public bool IsAlive => task.IsAlive;

    public void Start() => runHandle = task.Start();

    public void Stop() => task.Stop();

    public void Pause() => task.Pause();

    public void Unpause() => task.Unpause();

    private void TaskFinished(bool manual) => Finished?.Invoke(manual);
}
