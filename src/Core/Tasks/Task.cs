using System.Collections;
using Tessaro.Engine;

namespace Tessaro.Core;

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
